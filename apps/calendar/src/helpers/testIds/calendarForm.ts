/**
 * Provides the test ids of the calendar form; "new-reminder" is also used in the event form's ids,
 * so it does not identify the form.
 */
export const CALENDAR_FORM_TEST_IDS = {
  FORM: 'calendar-form',
  TITLE: 'calendar-title',
  DESCRIPTION: 'calendar-description',
  COLOR: 'calendar-color',
  FREEBUSY: 'calendar-freebusy',
  REMINDERS: { ADD: 'new-reminder', ITEM: 'reminder' },
  SUBMIT_BUTTON: 'calendar-submit-button',
  DELETE_BUTTON: 'calendar-delete-button',
  ATTENDEES: { WRITE: 'attendees-write', READ: 'attendees-read' },
  LINK_IMPORT: 'link-import',
};
