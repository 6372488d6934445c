/*
 * Checks how a logger files its entries: under the root, or under the scope whose executor is
 * running. The loggers made by `create` run without a real console, so the tests read the entry
 * tree through `entries`, `last` and `scope()`, or count the calls of a mocked output. The scope
 * tests depend on order, because an entry's parent is looked up at the moment it is added. The
 * open scope is module state, so a test that switches it must also revert it.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { calvoLogger } from './calvoLogger';
import { createLogger, type LoggerOptions } from './createLogger';
import { getLoggerContext, revertLoggerContext, switchLoggerContext } from './loggerContext';
import { timeFormat } from './time';

/**
 * The factory runs once for the logger and again for each scope, with a different `logger` each
 * time. That is why `info` on a scope handle adds to that scope, while `info` on the logger
 * follows the running executor.
 */
const create = (options: Partial<LoggerOptions> = {}) =>
  createLogger(options, ({ createEntry, logger }) => ({
    info: (...values: unknown[]) => {
      logger.add(createEntry('info', null, null, values));
    },
  }));

const getTexts = (entries: { args: unknown[] }[]) => entries.map(({ args }) => args[0]);

afterEach(() => vi.unstubAllGlobals());

it('keeps the newest entries', () => {
  const logger = create({ storeLast: 3 });
  // `entries` returns the root's own array, not a copy. The same reference therefore shows later
  // additions and is empty after `clear`, which splices it in place.
  const entries = logger.entries();
  for (const text of ['a', 'b', 'c', 'd']) logger.info(text);
  expect(getTexts(entries)).toEqual(['b', 'c', 'd']);
  expect(logger.last()).toBe(entries[2]);

  // Lowering the limit removes nothing by itself, and each addition drops at most one entry: b, c,
  // d becomes b, c, d, e, then c, d, e, although the limit is now 1.
  logger.setup({ storeLast: 1 });
  logger.info('e');
  expect(getTexts(entries)).toEqual(['c', 'd', 'e']);

  expect(getTexts(logger.clear())).toEqual(['c', 'd', 'e']);
  expect([entries, logger.last()]).toEqual([[], null]);
  logger.info('f');
  expect(getTexts(entries)).toEqual(['f']);
});

it('reads a source position only if it is valid', () => {
  const logger = create();
  expect(logger.add(['main', 10, 5], 'text')).toMatchObject({
    meta: { file: 'main', line: 10, col: 5 },
    args: ['text'],
  });
  expect(logger.add(['main', 0, 5], 'text')).toMatchObject({ meta: null, args: [['main', 0, 5], 'text'] });
});

it('adds entries to a scope while its executor runs', () => {
  const logger = create();
  const outer = logger.scope('outer', { id: 1 }, (scope) => {
    scope.info('by the handle');
    logger.info('by the logger');
    logger.scope('inner', () => logger.info('deep'));
    // Closing the inner scope restores `outer` as the parent, not the root.
    logger.info('after inner');
  });
  logger.info('after outer');
  // A handle's adder is bound to its own entry, so it still works after the executor has returned.
  outer.info('late');

  expect(getTexts(logger.entries())).toEqual(['outer', 'after outer']);
  expect(outer.scope().args).toEqual(['outer', { id: 1 }]);
  expect(getTexts(outer.scope().entries)).toEqual([
    'by the handle',
    'by the logger',
    'inner',
    'after inner',
    'late',
  ]);
  expect(getTexts(outer.scope().entries[2]?.entries ?? [])).toEqual(['deep']);
  expect(logger.scope()).toBeNull();
});

it('adds entries to the root again after an executor throws', () => {
  const logger = create();
  const fail = () => {
    throw new Error('executor');
  };
  expect(() => logger.scope('failing', fail)).toThrow('executor');
  logger.info('next');
  // The scope is added before its executor runs, so it stays in the list despite the error.
  expect(getTexts(logger.entries())).toEqual(['failing', 'next']);
  expect(getLoggerContext()).toBeNull();
});

it('lets a later callback add entries to the scope', () => {
  const logger = create();
  let context: ReturnType<typeof getLoggerContext> = null;
  const scope = logger.scope('request', () => {
    context = getLoggerContext();
  });
  // By now the parent is the root again. The switch makes it the scope's entry, and the snapshot
  // remembers the root for the revert.
  const snapshot = switchLoggerContext(context, scope);
  logger.info('answer');
  revertLoggerContext(snapshot);
  logger.info('next');
  expect(getTexts(scope.scope().entries)).toEqual(['answer']);
  expect(getTexts(logger.entries())).toEqual(['request', 'next']);
});

// A local address needs a slash directly after the host, so port 5173 makes the logger silent.
it.each([
  ['http://localhost/', 1],
  ['http://localhost:5173/', 0],
  ['https://calendar.example/localhost/', 0],
  ['file:///page.html', 1],
])('on %s passes an entry to the output %i times', (href, times) => {
  // Must come before `create`, which reads the address only once.
  vi.stubGlobal('location', { href });
  const output = vi.fn();
  create({ output }).info('text');
  expect(output).toHaveBeenCalledTimes(times);
});

it('prints the whole tree again, even if silent', () => {
  const output = vi.fn();
  const logger = create({ silent: true, output });
  logger.scope('scope', (scope) => scope.info('child'));
  logger.info('text');
  logger.print();
  // The final undefined stands for the null that `print` passes to the output after the last
  // entry.
  expect(output.mock.calls.map(([entry]) => entry?.args[0])).toEqual(['scope', 'child', 'text', undefined]);
});

it('rejects methods with reserved names', () => {
  expect(() => createLogger({}, () => ({ m: () => {} }))).toThrow(
    '[calvoLogger] "m" is a reserved identifier',
  );
});

it('has a method for each level in the shared logger', () => {
  calvoLogger.setup({ silent: true });
  calvoLogger.error(['main', 1, 1], { id: 1 });
  expect(calvoLogger.last()).toMatchObject({
    level: 'error',
    badge: '🛑 ',
    meta: null,
    args: [['main', 1, 1], { id: 1 }],
  });
  calvoLogger.clear();
});

// Fractions of a millisecond are cut off, and a full hour wraps around to zero.
it.each([
  [0, '00:00.000'],
  [59_999, '00:59.999'],
  [65_123.4, '01:05.123'],
  [3_600_000, '00:00.000'],
])('formats %f ms as %s', (ts, text) => expect(timeFormat(ts)).toBe(text));
