import { omit } from 'es-toolkit';
import { EditFields } from './EditFields';

/** These fields only make sense together, so all of them are kept if one has changed. */
const dateFields = [EditFields.FROM, EditFields.TO, EditFields.FULL_DAY];
const otherFields = [
  EditFields.TITLE,
  EditFields.LOCATION,
  EditFields.DESCRIPTION,
  EditFields.CALL,
  EditFields.ATTACHES,
];

/** Removes unchanged fields from the event part of an update. */
export function clearEvent<EventPart extends object>(
  event: EventPart,
  updatedFields: readonly EditFields[],
): Partial<EventPart> {
  const areDatesUpdated = dateFields.some((field) => updatedFields.includes(field));
  const unchanged = [
    ...(areDatesUpdated ? [] : dateFields),
    ...otherFields.filter((field) => !updatedFields.includes(field)),
  ];
  return omit(event, unchanged as never[]);
}
