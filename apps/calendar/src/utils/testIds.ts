import { kebabCase } from 'es-toolkit';

/** Returns the test id of one of several similar elements, which are told apart by a value. */
export type TestIdMaker<Value = unknown> = (value: Value) => string;

export const testId = (moduleName: string) => (id: string) => (moduleName ? `${moduleName}-${id}` : id);

export const testIdSelector = (id: string) => `[data-test-id="${id}"]`;

/** Returns props to spread on an element. Without an id, the attribute is omitted. */
export const testIdProp = (id?: string): { 'data-test-id'?: string } => (id ? { 'data-test-id': id } : {});

type TestIdTable<Id extends string, Maker extends string> = Record<Exclude<Id, Maker>, string> &
  Record<Maker, TestIdMaker>;

/** @deprecated Write complete ids in a table next to their screen, so that a text search finds them. */
export function makeTestIds<Id extends string = never, Maker extends string = never>(
  ids: readonly Id[],
  makers: readonly Maker[] = [],
  prefixes: readonly string[] = [],
): TestIdTable<Id, Maker> {
  const inModule = testId(prefixes.length ? prefixes.reduce((all, prefix) => testId(all)(prefix)) : '');
  return Object.fromEntries([
    ...ids.map((id) => [id, inModule(kebabCase(id))]),
    ...makers.map((id) => [id, (value: unknown) => testId(inModule(kebabCase(id)))(String(value))]),
  ]);
}

type Selectors<Table> = { [Key in keyof Table]: Table[Key] extends string ? string : TestIdMaker };

/** Returns the selectors for a table of test ids, under the same keys. */
export function makeTestIdSelectors<Table extends Record<string, string | TestIdMaker>>(
  table: Table,
): Selectors<Table> {
  return Object.fromEntries(
    Object.entries(table).map(([key, id]) => [
      key,
      typeof id === 'string' ? testIdSelector(id) : (value: unknown) => testIdSelector(id(value)),
    ]),
  ) as Selectors<Table>;
}

type Prefixes = readonly (string | undefined)[];

const removeEmptyPrefixes = (prefixes: Prefixes) =>
  prefixes.filter((prefix) => prefix !== undefined && prefix !== '') as string[];

/** @deprecated See `makeTestIds`. */
export const makeTestId = (id: string, prefixes: Prefixes = []): string =>
  makeTestIds([id], [], removeEmptyPrefixes(prefixes))[id] as string;

/** @deprecated See `makeTestIds`. */
export const makeTestIdCreator = (id: string, prefixes: Prefixes = []): TestIdMaker =>
  makeTestIds([], [id], removeEmptyPrefixes(prefixes))[id] as TestIdMaker;

/** @deprecated See `makeTestIds`. */
export const makeTestIdProp = (id: string, prefixes: Prefixes = []) => testIdProp(makeTestId(id, prefixes));

/** @deprecated See `makeTestIds`. */
export const inputTI = (name?: string) => makeTestId('input', [name]);

/** @deprecated See `makeTestIds`. */
export const buttonTI = (name?: string) => makeTestId('button', [name]);

/** @deprecated See `makeTestIds`. */
export const simpleTIP = (base: string, prefix?: string) => makeTestIdProp(base, [prefix]);
