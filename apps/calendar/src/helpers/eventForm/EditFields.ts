/** The fields of an event that a form can change. */
export enum EditFields {
  TITLE = 'title',
  FULL_DAY = 'fullDay',
  FROM = 'from',
  TO = 'to',
  RECURRENCE = 'recurrence',
  ATTENDEES = 'attendees',
  LOCATION = 'location',
  DESCRIPTION = 'description',
  CALL = 'call',
  CALENDAR = 'calendar',
  REMINDER = 'reminder',
  ATTACHES = 'attaches',
}

/**
 * Whether a field's changes matter to the attendees, and can apply to some occurrences of a series only. Before such a
 * change is saved, the user can add a comment and choose the occurrences.
 */
const isKeyField: Record<EditFields, boolean> = {
  title: true,
  from: true,
  to: true,
  fullDay: true,
  recurrence: true,
  location: true,
  description: true,
  call: true,
  attaches: true,
  attendees: false,
  calendar: false,
  reminder: false,
};

const includesField = (field: EditFields) => (updatedFields: readonly EditFields[]) =>
  updatedFields.includes(field);

export const isRecurrenceUpdated = includesField(EditFields.RECURRENCE);
export const isCalendarUpdated = includesField(EditFields.CALENDAR);
export const isReminderUpdated = includesField(EditFields.REMINDER);
export const isAttedeesUpdated = includesField(EditFields.ATTENDEES);

export const isKeyFieldUpdated = (updatedFields: readonly EditFields[]): boolean =>
  updatedFields.some((field) => isKeyField[field]);

/** Whether any change has to be sent to the server. */
export const isEventUpdated = (updatedFields: readonly EditFields[]): boolean => updatedFields.length > 0;

/** Returns the fields that have changed, in the order of `changes`. */
export const listUpdatedFields = (changes: Record<EditFields, boolean>): EditFields[] =>
  (Object.keys(changes) as EditFields[]).filter((field) => changes[field]);
