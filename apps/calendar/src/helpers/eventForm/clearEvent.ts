import { omit } from 'es-toolkit';
import { EditFields } from './EditFields';

/** An event's dates mean something only together. */
const dateFields = [EditFields.FROM, EditFields.TO, EditFields.FULL_DAY];
const otherFields = [
  EditFields.TITLE,
  EditFields.LOCATION,
  EditFields.DESCRIPTION,
  EditFields.CALL,
  EditFields.ATTACHES,
];

/** The event part of an update without the fields that did not change. */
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
