import type { UpdateEventInput } from '@quillon/calendar-api';
import { pickBy } from 'es-toolkit';
import { EditFields } from './EditFields';

/** These fields only make sense together, so all of them are sent if one has changed. */
const dates = [EditFields.FROM, EditFields.TO, EditFields.FULL_DAY];

/** Maps each field to the changes that require sending it. */
const sentWith: Record<Exclude<keyof UpdateEventInput, 'comment'>, readonly EditFields[]> = {
  from: dates,
  to: dates,
  fullDay: dates,
  title: [EditFields.TITLE],
  location: [EditFields.LOCATION],
  description: [EditFields.DESCRIPTION],
  call: [EditFields.CALL],
  attaches: [EditFields.ATTACHES],
};

/** Removes unchanged fields from the event part of an update. */
export const clearEvent = (event: UpdateEventInput, updatedFields: readonly EditFields[]): UpdateEventInput =>
  pickBy(
    event,
    (_, name) => name === 'comment' || sentWith[name].some((field) => updatedFields.includes(field)),
  );
