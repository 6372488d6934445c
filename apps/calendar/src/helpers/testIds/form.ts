/**
 * Provides the test ids of the event form and of the date, calendar and reminder controls. Plain
 * strings name fixed elements, and functions build ids for repeated ones. Some values occur in
 * more than one group, so a lookup may have to start from a containing element.
 */
export const FORM_TEST_IDS = {
  FORM_SMALL: 'form_small',
  SAVE: 'save',
  DISABLE: 'disable',
  MORE_OPTIONS: 'more_options',
  MORE_OPTIONS_CONTROL: 'more_options_control',
  DELETE_BUTTON: 'delete_button',
  CALL_ALL: 'call-all',
  CLOSE: 'close',
  DESCRIPTION: 'description',
  TITLE: 'summary',
  LOCATION: 'location',
  GEO: 'geo',
  CALL: 'call',
  NEW_REMINDER: 'new-reminder',
  ATTENDEES: 'attendees',
  ATTENDEES_INPUT: 'attendees-input',
  ATTENDEES_INVITE: 'attendees-invite',
  ATTENDEES_HINT: 'attendees-hint',
  ATTENDEES_CHIP: (id: string) => `attendees-chip-${id}`,
  // Takes no id, so the delete buttons of all chips share one value. Find the chip by its own id
  // first, then the button inside it.
  ATTENDEES_CHIP_DELETE: () => 'delete',
  ATTENDEES_VISIBLE_BUTTON: 'attendees-visible-button',
  OVERLAY: 'overlay',
  OPTION: 'option',
  RECURRENCE: 'recurrence',
  RECURRENCE_DROPDOWN: 'recurrence-dropdown',
  SYMBOL_COUNTER: 'symbol-counter',
  VALIDATION_MESSAGE: 'validation-message',
  FULL_DAY_CHECKBOX: 'fullday-checkbox',
  FULL_DAY_SWITCHER: 'fullday-switcher',
  THREE_POINTS: 'three_points',
  MORE_PARAMS_MENU: 'more_params_menu',
  MARK_EVENT_SPAM_BUTTON: 'mark_event_spam',
  COPY_EVENT_BUTTON: 'copy_event',
  RETURN_404_BUTTON: 'return-404',
  FREE_BUSY_SCHEDULER: 'free_busy_scheduler',
};

/**
 * DROPDOWN_OVERLAY has the same value as OVERLAY of the form, so "overlay" alone does not tell
 * which of them is open.
 */
export const DATE_TEST_IDS = {
  DATE_FROM: 'dateStart',
  DATE_TO: 'dateEnd',
  TIME_FROM: 'timeStart',
  TIME_TO: 'timeEnd',
  DROPDOWN_OVERLAY: 'overlay',
  DATE_PICKER: 'date-picker',
};

/**
 * Has its own values for the native inputs, so a test can tell them from the fields in
 * DATE_TEST_IDS.
 */
export const DATE_NATIVE_TEST_IDS = {
  DATE_FROM: 'dateNativeStart',
  DATE_TO: 'dateNativeEnd',
  TIME_FROM: 'timeNativeStart',
  TIME_TO: 'timeNativeEnd',
  DATETIME_FROM: 'datetimeNativeStart',
  DATETIME_TO: 'datetimeNativeEnd',
};

export const CALENDARS_TEST_IDS = {
  base: (id: string) => `calendars-${id}`,
  select: 'calendars-select',
  options: 'calendars-select-options',
};

/**
 * The button has the same value as NEW_REMINDER of the form.
 */
export const REMINDER_TEST_IDS = {
  reminder: (id: string) => `reminder-${id}`,
  button: 'new-reminder',
  select: 'select-reminder',
};
