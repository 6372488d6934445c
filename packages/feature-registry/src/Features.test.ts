// biome-ignore-all lint/suspicious/noTemplateCurlyInString: the registry's own templates look like that
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Features, Source } from './index';

/**
 * Checks the feature registry as a whole: flags go in through `import` or `extend` and come back
 * through `has`, `get` and the converting getters, while the sorting test passes plain lists. Each
 * test starts with an empty registry, so flags, callbacks and names to salt don't carry over. The
 * expected values also pin down edge cases, such as when a default value is not used.
 */
let features: Features;

beforeEach(() => {
  // The URL converter resolves against `location.href`. Without a base, a relative address such as
  // "/page" would be rejected.
  vi.stubGlobal('location', { href: 'https://calendar.example/' });
  features = new Features();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

it('parses flags from text', () => {
  const onUpdate = vi.fn();
  const stop = features.onUpdate(onUpdate);
  // The name ends at the first colon, so `b` keeps "1:2" as its data. The "?" has no character
  // that a name may contain and is skipped.
  features.import(' a b:1:2\n-c ? ', Source.GetParam);
  expect(['a', 'b', 'c', 'd'].map((name) => features.has(name))).toEqual([true, true, false, false]);
  expect(features.getAsString('b')).toBe('1:2');
  expect(features.isAvailable('c')).toBe(true);

  // Unsubscribing before the second import is why the callback count stays at 1 while `updateId`
  // reaches 2.
  stop();
  features.import('-a c:3', Source.Slot);
  // The entry made by "-c" is updated in place: it keeps its first name, data is appended and the
  // newer source is put in front.
  expect(features.get('c')).toEqual({
    state: true,
    name: '-c',
    data: '3',
    dataArray: [null, '3'],
    source: ['slot', 'getParam'],
  });
  expect(features.has('a')).toBe(false);
  expect([features.updateId, onUpdate.mock.calls.length]).toEqual([2, 1]);
});

it('refuses an unknown source', () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  features.import('a', 'mail' as Source);
  expect(error).toHaveBeenCalledWith('Source mail not supported');
  expect([features.has('a'), features.updateId]).toEqual([false, 0]);
});

it('does not confuse feature names with built-in properties', () => {
  features.import('__proto__:x constructor', Source.GetParam);
  // `JSON.parse` creates a real key named `__proto__`. An object literal would set the prototype
  // instead, and `import` would find no entry.
  features.import(JSON.parse('{"__proto__": {"state": true}}'), Source.Manual);
  expect(features.has('toString')).toBe(false);
  expect([features.has('constructor'), 'state' in {}]).toEqual([true, false]);
});

it('switches a feature off if its data in the remote configuration is false', () => {
  // Both flags are stored with `state: true`; it is the data `false` together with this source
  // that blocks `x`. From another source, as for `z`, `false` is ordinary data.
  features.import({ x: false, y: 1 }, Source.Varnel);
  features.import({ z: false }, Source.Manual);
  expect(['x', 'y', 'z'].map((name) => features.has(name))).toEqual([false, true, true]);
});

it('enables a feature only if its dependencies are on', () => {
  // `menu` counts as on although its `state` defaults to false. `a` and `b` depend on each other,
  // and the check skips names that are already in its chain.
  features.extend({
    off: false,
    held: { state: true, depends: ['off'] },
    free: { state: true, depends: ['menu'] },
    menu: { menu: true },
    a: { state: true, depends: ['b'] },
    b: { state: true, depends: ['a'] },
  });
  const names = ['off', 'held', 'free', 'menu', 'a', 'b'];
  expect(names.filter((name) => features.has(name))).toEqual(['free', 'menu', 'a', 'b']);
});

it('converts data', () => {
  features.import('on n:abc f:1,5 t:1.5h m:10M x:x l:a,b q:"{"a":1}" bad:( u:ftp://a.example', Source.Manual);
  expect(features.getAsBoolean('on', true)).toBe(false);
  expect(features.getAsBoolean('absent', true)).toBe(true);
  // NaN is neither null nor undefined, so it doesn't give way to the default value 5.
  expect(features.getAsInt('n', 5)).toBeNaN();
  expect(features.getAsInt('absent', '-Infinity')).toBe(Number.NEGATIVE_INFINITY);
  expect(features.getAsFloat('f')).toBe(1.5);
  // 1.5 hours are 1.5 * 3600 = 5400 seconds. Units are case-sensitive, so "10M" counts as 10
  // seconds, and text that isn't a number gives 0.
  expect(['t', 'm', 'x', 'absent'].map((name) => features.getAsDuration(name))).toEqual([5400, 10, 0, 0]);
  expect(features.getAsJSON('q')).toEqual({ a: 1 });
  expect(features.getAsJSON('n', { b: 1 })).toEqual({ b: 1 });
  expect(features.getAsRegExp('bad', 'a+')).toEqual(/a+/);
  expect(features.getAsURL('u', '/page')).toBe('/page');
  expect(features.getAsEnum('n', ['abc', 'd'])).toBe('abc');
  expect(features.getAsEnum('n', ['d'], 'd')).toBe('d');
  expect(features.getAsArray('on', ['default'])).toEqual([]);
  expect(features.getAsArray('l')).toEqual(['a', 'b']);
  // "1,5" splits into two values, so the third converter gets undefined and returns NaN.
  expect(features.getAsTypedArray('f', [features.Int, features.Int, features.Int])).toEqual([
    1,
    5,
    Number.NaN,
  ]);
});

it('converts records to lists only if their keys are indexes', () => {
  // Each key must equal its position. In `record` the first key is 1 instead of 0, so the default
  // is returned.
  features.import({ list: { 0: 'a', 1: 'b' }, record: { 1: 'a' } }, Source.Manual);
  expect(features.getAsArray('list')).toEqual(['a', 'b']);
  expect(features.getAsArray('record', ['default'])).toEqual(['default']);
});

it('renders templates', () => {
  features.import({ t: 'id=${id}&raw=\\${id}\\$' }, Source.Manual);
  expect(features.getAsTemplate('t', { id: features.URLString }, '')({ id: 'a b' })).toBe(
    'id=a%20b&raw=${id}$',
  );
  // Only the text converters fill placeholders; with `Int` the placeholder stays as written.
  expect(features.getAsTemplate('t', { id: features.Int }, '')({ id: 1 })).toBe('id=${id}&raw=${id}$');
  // A lone surrogate makes `encodeURIComponent` throw, which leaves just this placeholder empty.
  expect(features.getAsTemplate('t', { id: features.URLString }, '')({ id: '\ud800' })).toBe(
    'id=&raw=${id}$',
  );
});

it.each([
  ['https://a.example/${id}', 'https://a.example/1'],
  ['javascript:alert(${id})', '/default/1'],
])('renders %s only if the result is a web URL', (template, address) => {
  features.import({ t: template }, Source.Manual);
  const converters = { id: features.URLString };
  expect(features.getAsURLTemplate('t', converters, '/default/${id}')({ id: 1 })).toBe(address);
  // An absent feature renders as empty text and "mailto:a" isn't a web URL, so only the last
  // fallback remains.
  expect(features.getAsURLTemplate('absent', converters, 'mailto:a', {}, 'fallback')()).toBe('fallback');
});

it('throws template errors asynchronously', () => {
  // Fake timers must be on before the call, so that the rethrown error surfaces in `runAllTimers`,
  // where it is expected.
  vi.useFakeTimers();
  features.import({ t: '${id}' }, Source.Manual);
  const missing = undefined as unknown as Record<string, never>;
  expect(features.getAsTemplate('t', missing, 'default')()).toBe('default');
  expect(() => vi.runAllTimers()).toThrow(TypeError);
});

it('hides salted features from look-ups by name', () => {
  features.setFeaturesToSalt(['x']);
  features.import('x', Source.Manual);
  // Every look-up adds a new random suffix, so it misses the stored key. `filter` walks the whole
  // map and still finds the feature.
  expect(features.has('x')).toBe(false);
  expect(features.filter((feature) => feature.state)).toMatchObject([{ name: 'x' }]);
  expect(features.filter('unknown')).toEqual([]);
});

it('calls a feature without the first argument', () => {
  const use = vi.fn();
  features.extend({ x: { state: true, use }, off: { use } });
  expect([features.use('x', 1, 2, 3), features.use('off'), features.use('absent')]).toEqual([
    true,
    false,
    false,
  ]);
  // The 1 is dropped, and the feature itself is passed in its place.
  expect(use.mock.calls).toEqual([[features.get('x'), 2, 3]]);
});

it.each([
  ['a group whose header is new', ['a', 'G!', 'g1', 'b'], ['G!', 'g1', 'a', 'b']],
  ['a dependent feature with its group header', ['a', 'G', 'g1', 'd!', 'b'], ['G', 'd!', 'a', 'g1', 'b']],
  ['a new feature without a group', ['a', 'b', 'c!'], ['c!', 'a', 'b']],
  ['nothing if the new feature is already first', ['a!', 'b'], ['a!', 'b']],
])('moves to the front: %s', (_, names, sorted) => {
  // A trailing "!" marks an element as new and stays part of its name. "G" has one child, so its
  // group spans two elements, and "G!" at index 1 takes "g1" along.
  const list = names.map((name) => ({
    name,
    isNew: name.endsWith('!'),
    ...(name.startsWith('G') ? { children: ['g1'] } : {}),
    ...(name.startsWith('d') ? { depends: ['G'] } : {}),
  }));
  expect(features.sortGroups(list, 'isNew').map(({ name }) => name)).toEqual(sorted);
});
