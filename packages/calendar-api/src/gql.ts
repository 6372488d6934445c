import { type DocumentNode, Kind, parse } from 'graphql';

/** A document with the types of its variables and its response, which GraphQL clients infer from it. */
export interface TypedDocument<Data, Variables> extends DocumentNode {
  /** Never set: it only carries the types. */
  __apiType?: (variables: Variables) => Data;
}

/** Creates a document from its source text, which is parsed on first use instead of while the page loads. */
export function gql<Data, Variables = Record<string, never>>(source: string): TypedDocument<Data, Variables> {
  const document = { kind: Kind.DOCUMENT };
  Object.defineProperty(document, 'definitions', {
    configurable: true,
    enumerable: true,
    get() {
      const { definitions } = parse(source, { noLocation: true });
      // Replaces the getter with a plain property, because tools that copy documents expect one.
      Object.defineProperty(document, 'definitions', { value: definitions, writable: true });
      return definitions;
    },
  });
  return document as TypedDocument<Data, Variables>;
}
