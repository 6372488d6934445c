/*
 * Checks the text that `Log` keeps and sends to the host: its format, masking and size limit.
 */
import { send } from '@quillon-core/bridge';
import { expect, test, vi } from 'vitest';
import { Log } from './Log';

// Replaces just `send`. Masking comes from a separate module and stays real.
vi.mock('@quillon-core/bridge', () => ({ send: vi.fn() }));
vi.mock('../../utils/buildOptions', () => ({ buildValues: { version: '1' } }));

const circular: Record<string, unknown> = {};
// `JSON.stringify` throws on an object that contains itself.
circular.self = circular;

test('lines are kept and mirrored to the host without secrets', () => {
  const log = new Log({ projectName: 'test' });
  const params = { plovrek: 'session', date: new Date(0) };
  log.add('launch', params);
  log.error('failed', '/day?plovrek=session&a=1');
  log.add(circular);

  const [launch, failed, unreadable] = log.textBuffer;
  expect(launch).toMatch(/^\d{4}-\d\d-\d\dT[\d:.]+Z: /);
  expect(launch).toContain(
    ': ["launch",{"plovrek":"<<CUT>>","date":"1970-01-01T00:00:00.000Z"},{"v":"1"}] \n',
  );
  expect(failed).toContain(': ["failed","/day?plovrek=<<CUT>>&a=1"] \n');
  expect(unreadable).toContain(': args parse error, ');
  // Masking must work on a copy, because callers go on using their objects.
  expect(params.plovrek).toBe('session');
  expect(vi.mocked(send).mock.calls).toEqual(log.textBuffer.map((line) => ['SendLog', line]));
});

test('the oldest lines are dropped when the log gets too long', () => {
  const log = new Log({ projectName: 'test' });
  // With its timestamp, each line exceeds 2,000,000 characters, so two don't fit into 4,000,000:
  // `b` pushes out `a`, then `c` pushes out `b`.
  for (const name of ['a', 'b', 'c']) log.add(name.repeat(2_000_000));
  expect(log.textBuffer).toHaveLength(1);
  expect(log.textBuffer[0]).toContain('ccc');
});
