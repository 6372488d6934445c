import {
  type DocumentNode,
  type FragmentDefinitionNode,
  Kind,
  type SelectionNode,
  type SelectionSetNode,
  visit,
} from 'graphql';

const EVENTS_FIELD = 'events';
/** Fields that keep their selections, because the cache normalizes the objects in them. */
const normalizedFields = [EVENTS_FIELD, 'calendar'];

const selectsEvents = ({ definitions }: DocumentNode): boolean =>
  definitions.some(
    (definition) =>
      definition.kind === Kind.OPERATION_DEFINITION &&
      definition.selectionSet.selections.some(
        (selection) => selection.kind === Kind.FIELD && selection.name.value === EVENTS_FIELD,
      ),
  );

/** Replaces fragments with their fields. This ignores type conditions, but an event always has the type `Event`. */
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
  // The set removes duplicates of `__typename`, which every fragment selects.
  return visit(document, { SelectionSet: (set) => ({ ...set, selections: [...new Set(getFields(set))] }) });
}

const storedForms = new WeakMap<DocumentNode, DocumentNode>();

/**
 * Simplifies a query for a list of events, so that the cache reads and writes it faster: fragments are inlined, and
 * each field of an event except `calendar` becomes a single value. With the original query, the cache would walk
 * through each event down to every attendee's e-mail, which delays the first screen on slow phones. The stored data is
 * the same. Other documents are returned unchanged.
 */
export function toStoredForm<Document extends DocumentNode>(document: Document): Document {
  let form = storedForms.get(document);
  if (!form) {
    form = selectsEvents(document)
      ? visit(inlineFragments(document), {
          Field: (field) =>
            field.selectionSet && !normalizedFields.includes(field.name.value)
              ? { ...field, selectionSet: undefined }
              : undefined,
        })
      : document;
    storedForms.set(document, form);
  }
  return form as Document;
}
