import { type DocumentNode, Kind, visit } from 'graphql';

const EVENTS_FIELD = 'events';
/** The list, and what the cache keeps apart from the events that name it. */
const fieldsWithMembers = [EVENTS_FIELD, 'calendar'];

const asksForEvents = ({ definitions }: DocumentNode): boolean =>
  definitions.some(
    (definition) =>
      definition.kind === Kind.OPERATION_DEFINITION &&
      definition.selectionSet.selections.some(
        (selection) => selection.kind === Kind.FIELD && selection.name.value === EVENTS_FIELD,
      ),
  );

const storedForms = new WeakMap<DocumentNode, DocumentNode>();

/**
 * A query for lists of events as the cache works it off quickest: each field of an event is one value, which it files
 * and reads whole. By the query itself it goes through each event member by member, down to every attendee's address,
 * and a slow phone's first screen waits for that. What is stored is the same. Other documents stay as they are.
 */
export function toStoredForm<Document extends DocumentNode>(document: Document): Document {
  let form = storedForms.get(document);
  if (!form) {
    form = asksForEvents(document)
      ? visit(document, {
          Field: (field) =>
            field.selectionSet && !fieldsWithMembers.includes(field.name.value)
              ? { ...field, selectionSet: undefined }
              : undefined,
        })
      : document;
    storedForms.set(document, form);
  }
  return form as Document;
}
