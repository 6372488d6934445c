import {
  type ArgumentNode,
  type DocumentNode,
  type FieldNode,
  Kind,
  type SelectionSetNode,
  valueFromASTUntyped,
} from 'graphql';

/** The HTTP request that is described by an operation with the `@rest` directive. */
interface RestOperation {
  /** The root field that the response is returned in. */
  field: FieldNode;
  /** Name of the server; absent for the default one. */
  endpoint?: string;
  path: string;
  method: string;
  body: unknown;
}

const readArguments = (
  nodes: readonly ArgumentNode[] = [],
  variables?: Record<string, unknown>,
): Record<string, unknown> =>
  Object.fromEntries(nodes.map(({ name, value }) => [name.value, valueFromASTUntyped(value, variables)]));

/** Reads the first root field with the `@rest` directive. "{args.name}" in its path is replaced by that argument. */
export function readRestOperation(query: DocumentNode, variables: Record<string, unknown>): RestOperation {
  for (const definition of query.definitions) {
    if (definition.kind !== Kind.OPERATION_DEFINITION) continue;
    for (const field of definition.selectionSet.selections) {
      const directive = field.directives?.find(({ name }) => name.value === 'rest');
      if (field.kind !== Kind.FIELD || !directive) continue;
      const args = readArguments(field.arguments, variables);
      const rest = readArguments(directive.arguments) as Record<string, string | undefined>;
      const { endpoint, path = '', method = 'GET', bodyKey = 'input' } = rest;
      return {
        field,
        endpoint,
        path: path.replace(/\{args\.(\w+)\}/g, (_, name: string) => String(args[name] ?? '')),
        method,
        body: args[bodyKey],
      };
    }
  }
  throw new Error('The operation has no field with the directive @rest');
}

/** Picks the selected fields, with null for missing ones. A value without a selection set is returned whole. */
export function pickSelection(value: unknown, selectionSet: SelectionSetNode | undefined): unknown {
  if (!selectionSet || typeof value !== 'object' || value === null) return value ?? null;
  if (Array.isArray(value)) return value.map((item) => pickSelection(item, selectionSet));
  const record = value as Record<string, unknown>;
  const picked: Record<string, unknown> = {};
  for (const field of selectionSet.selections) {
    // The cache adds `__typename` to every selection, but REST responses don't have it.
    if (field.kind !== Kind.FIELD || field.name.value === '__typename') continue;
    picked[field.alias?.value ?? field.name.value] = pickSelection(
      record[field.name.value],
      field.selectionSet,
    );
  }
  return picked;
}
