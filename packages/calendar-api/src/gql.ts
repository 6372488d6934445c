import { type DocumentNode, Kind, parse } from 'graphql';

/** A document that knows the types of its variables and of its answer; GraphQL clients read them off it. */
export interface TypedDocument<Data, Variables> extends DocumentNode {
  /** Never set: it only carries the types. */
  __apiType?: (variables: Variables) => Data;
}

/** Makes a document of its text. The text is parsed when the document is first used, not while the page loads. */
export function gql<Data, Variables = Record<string, never>>(source: string): TypedDocument<Data, Variables> {
  const document = { kind: Kind.DOCUMENT };
  Object.defineProperty(document, 'definitions', {
    configurable: true,
    enumerable: true,
    get() {
      const { definitions } = parse(source, { noLocation: true });
      // From now on a plain field: tools that copy documents expect one.
      Object.defineProperty(document, 'definitions', { value: definitions, writable: true });
      return definitions;
    },
  });
  return document as TypedDocument<Data, Variables>;
}
