import {
  type DocumentNode,
  type FragmentDefinitionNode,
  Kind,
  type SelectionNode,
  type SelectionSetNode,
  visit,
} from 'graphql';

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

/** The document with the fields of its fragments in the place of these: an event is of no other type than `Event`. */
function inlineFragments(document: DocumentNode): DocumentNode {
  const fragments = new Map<string, FragmentDefinitionNode>();
  for (const definition of document.definitions) {
    if (definition.kind === Kind.FRAGMENT_DEFINITION) fragments.set(definition.name.value, definition);
  }
  const getFields = ({ selections }: SelectionSetNode): readonly SelectionNode[] =>
    selections.flatMap((selection) => {
      if (selection.kind === Kind.FIELD || selection.directives?.length) return selection;
      const fragment =
        selection.kind === Kind.INLINE_FRAGMENT ? selection : fragments.get(selection.name.value);
      return fragment ? getFields(fragment.selectionSet) : selection;
    });
  // Each fragment asks for the type name once more.
  return visit(document, { SelectionSet: (set) => ({ ...set, selections: [...new Set(getFields(set))] }) });
}

const storedForms = new WeakMap<DocumentNode, DocumentNode>();

/**
 * A query for lists of events as the cache works it off quickest: each field of an event is one value, which it files
 * and reads whole, and none lies in a fragment. By the query itself it goes through each event member by member, down
 * to every attendee's address, and a slow phone's first screen waits for that. What is stored is the same. Other
 * documents stay as they are.
 */
export function toStoredForm<Document extends DocumentNode>(document: Document): Document {
  let form = storedForms.get(document);
  if (!form) {
    form = asksForEvents(document)
      ? visit(inlineFragments(document), {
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
