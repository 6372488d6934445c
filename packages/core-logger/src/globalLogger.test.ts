/*
 * Checks the wrappers around the page's global logger against a stubbed `coreLogger`. They look it
 * up on each call, so a stub set within a test takes effect at once, and removing it afterwards
 * keeps the tests independent.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { coreLoggerDispatchSelfError, coreLoggerHMR } from './globalLogger';

afterEach(() => vi.unstubAllGlobals());

it('does nothing without a page logger', () => {
  // There is no `expect` here: the test passes if neither call throws.
  coreLoggerDispatchSelfError('app-err', new Error('text'));
  coreLoggerHMR({ rules: {} });
});

it('passes an error and its rule to the current page logger', () => {
  const coreLogger = { dispatchError: vi.fn().mockReturnThis() };
  vi.stubGlobal('coreLogger', coreLogger);
  const error = new Error('text');
  coreLoggerDispatchSelfError('app-err', error);
  expect(coreLogger.dispatchError).toHaveBeenCalledWith(error, undefined, {
    category: 'app-err',
    tag: 'self',
    log: undefined,
  });
  // The method must be called on the logger object, since an implementation may rely on `this`.
  expect(coreLogger.dispatchError.mock.contexts[0]).toBe(coreLogger);
});

// Without a priority, the initial rules count in the order of their keys; a single name works like
// a list of one.
it.each([
  [undefined, ['base', 'a', 'b', 'project']],
  ['b', ['base', 'b', 'project']],
  [
    ['b', 'a'],
    ['base', 'b', 'a', 'project'],
  ],
])('reinstalls all rules, given the priority %j for the initial ones', (priority, names) => {
  const rules = { set: vi.fn(), priority: vi.fn() };
  const startRules = { a: 1, b: 2 };
  const errors = { opts: { errors: { rules: startRules, priority } }, rules };
  vi.stubGlobal('coreLogger', { errors, pkg: {} });
  const base = { rules: { base: 1 }, priority: ['base'] };
  const project = { rules: { project: 1 }, priority: ['project'] };
  coreLoggerHMR(base, project);
  // The base rules are set last, although their names come first in the priority.
  expect(rules.set.mock.calls).toEqual([['clear'], [startRules], [project.rules], [base.rules]]);
  expect(rules.priority).toHaveBeenCalledWith(names);
});
