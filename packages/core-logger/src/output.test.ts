/*
 * Checks how entries turn into console calls, both as grouped output over time and as formatted
 * arguments. A fake console records each line with its indentation, so the printed list shows
 * where groups open and close. Reprinting late entries waits for a timer, so the tests use fake
 * timers and compare the list before and after running them. The last two tests call the formats
 * directly, without a logger.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createLogger } from './createLogger';
import { createLogEntry, createScopeEntry } from './entry';
import { browserFormat, nodeFromat } from './format';
import { createOutput } from './output';

let printed: string[];

/** Creates a logger that prints to `printed`. Group titles end with "{", and the content of groups is indented. */
const create = () => {
  let depth = 0;
  const write = (text: string) => printed.push('  '.repeat(depth) + text);
  // The depth changes only after a title is written, so the title itself has the indentation of
  // the surrounding group.
  const out = {
    log: (text: string) => write(text),
    group: (text: string) => {
      write(`${text} {`);
      depth++;
    },
    groupEnd: () => {
      depth--;
    },
  };
  // The format returns just the arguments, so the first one arrives as the text of `log` or
  // `group`.
  return createLogger({ output: createOutput({ out, format: ({ args }) => args }) }, () => ({}));
};

beforeEach(() => {
  printed = [];
  vi.useFakeTimers();
});
afterEach(() => vi.useRealTimers());

it('prints scopes as groups and closes them before printing other entries', () => {
  const logger = create();
  const scope = logger.scope('scope');
  scope.add('first');
  scope.add('second');
  logger.add('outside');
  // The missing indentation of "outside" proves that the group was closed first.
  expect(printed).toEqual(['scope {', '  first', '  second', 'outside']);
});

it('prints a scope again for late entries, but only once', () => {
  const logger = create();
  const scope = logger.scope('scope', (outer) => {
    outer.add('early');
  });
  logger.add('outside');
  scope.add('late');
  scope.add('late too');
  // The scope's group is already closed, so the late entries aren't printed yet.
  expect(printed).toEqual(['scope {', '  early', 'outside']);

  vi.runAllTimers();
  // Both late entries share one reopened group, because they were added before the timer ran.
  expect(printed.slice(3)).toEqual(['scope {', '  late', '  late too']);

  logger.add('next');
  scope.add('too late');
  vi.runAllTimers();
  // The scope has had its one repetition, so "too late" isn't printed even after the timers run.
  expect(printed.slice(6)).toEqual(['next']);
});

it('formats for the developer console', () => {
  const entry = Object.assign(createLogEntry('info', '* ', 'net', ['text', { id: 1 }]), {
    ts: 1500,
    meta: { file: 'main', line: 10, col: 5 },
  });
  // The ten directives match the ten values after them. The style after "net" undoes only the
  // label's own properties, and 1500 ms become "00:01.500".
  expect(browserFormat(entry)).toEqual([
    '%c[%s] %s%c%s%c %c%s %o %s',
    'color: dodgerblue;',
    '00:01.500',
    '* ',
    'text-decoration: underline; font-weight: bold;color: dodgerblue;',
    'net',
    'text-decoration: inherit; font-weight: inherit;',
    'color: dodgerblue;',
    'text',
    { id: 1 },
    'main:10:5',
  ]);
  // With no timestamp, badge, label, arguments or position, only the empty directive string
  // remains.
  expect(browserFormat(createScopeEntry('log', null, null, []))).toEqual(['']);
});

it('formats for a terminal', () => {
  expect(nodeFromat(createLogEntry('warn', '! ', 'net', ['text', 1]))).toEqual([
    '! ',
    '\u001B[33m\u001B[4mnet\u001B[0m',
    'text',
    1,
    '\u001B[0m',
  ]);
});
