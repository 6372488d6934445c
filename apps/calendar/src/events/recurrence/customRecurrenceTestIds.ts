/**
 * Names the editor's elements for tests; the selects also append their current value.
 */
export const customRecurrenceTestIds = {
  popup: 'custom-recurrence-popup',
  footerButtons: { submit: 'submit', cancel: 'cancel', delete: 'delete' },
  freqSelect: 'freq-select',
  untilSelect: 'until-select',
  intervalInput: 'interval-input',
  countInput: 'count-input',
};
