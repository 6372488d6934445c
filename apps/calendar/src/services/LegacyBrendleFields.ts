/** The fields that are copied from the store's form to the legacy front end's form. */
export enum LegacyBrendleFields {
  CALENDAR = 'calendar',
  TITLE = 'title',
  DESCRIPTION = 'description',
  ORGANIZER = 'organizer',
  LOCATION = 'location',
  REMINDERS = 'reminders',
  /** The value is {`from`, `to`, `fullDay`}. */
  DATE = 'date',
  ATTENDEES = 'attendees',
  CALL = 'call',
  IS_CALL_COMPLETE = 'isCallComplete',
  FULL_DAY = 'fullday',
}
