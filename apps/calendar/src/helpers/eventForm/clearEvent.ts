import { omit } from 'es-toolkit';
import { EditFields } from './EditFields';

const eventFields = [
  EditFields.TITLE,
  EditFields.FROM,
  EditFields.TO,
  EditFields.LOCATION,
  EditFields.DESCRIPTION,
  EditFields.CALL,
  EditFields.FULL_DAY,
] as const;

/** The event part of an update without the fields that did not change. */
export const clearEvent = <EventPart extends object>(
  event: EventPart,
  updatedFields: readonly EditFields[],
): Partial<EventPart> =>
  omit(event, eventFields.filter((field) => !updatedFields.includes(field)) as never[]);
