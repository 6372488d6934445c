/*
 * Checks that the list of hidden calendars stays consistent between the device's storage, the
 * reactive variable and the hook, even if the storage is slow or broken. A map replaces the host's
 * storage, and a spy on `vantrel.send` records the events without sending them.
 */
import vantrel from '@quillon/vantrel';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { createTestWorld } from '../../testing/testWorld';
import { hiddenCalendars, removeHiddenCalendar, setHiddenCalendar } from './CalendarsHiddenService';
import { useHiddenCalendars } from './useHiddenCalendars';

/**
 * Hoisted like `vi.mock` itself, so that the map and the storage exist before the imported modules
 * run.
 */
const stored = vi.hoisted(() => new Map<string, string>());
const storage = vi.hoisted(() => ({
  getItem: async (key: string) => stored.get(key) ?? null,
  setItem: async (key: string, text: string) => {
    stored.set(key, text);
  },
}));
vi.mock('@quillon-core/bridge', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  getStorage: async () => storage,
}));

const send = vi.spyOn(vantrel, 'send').mockImplementation(() => {});
const show = () => renderHook(() => useHiddenCalendars(), { wrapper: createTestWorld().wrapper });

beforeEach(() => {
  stored.clear();
  // The reactive variable belongs to the module and would otherwise carry hidden calendars over to
  // the next test.
  hiddenCalendars([]);
});
afterEach(() => vi.clearAllMocks());

test('a calendar that is hidden before a slow host has returned the list is added to it', async () => {
  stored.set('hiddenCalendars', 'a,b');
  let respond = () => {};
  const response = new Promise<void>((resolve) => {
    respond = resolve;
  });
  // Holds back each read until `respond` is called, so the changes below start before the stored
  // list is known.
  vi.spyOn(storage, 'getItem').mockImplementation(async (key) => {
    await response;
    return stored.get(key) ?? null;
  });
  const { result } = await show();
  expect(result.current).toEqual({ hiddenCalendars: [], loading: true, loaded: false });
  // Applied in order to the stored `a,b`: adding `c` gives `a,b,c`, removing `a` gives `b,c`, and
  // `b` is already there, so it isn't added twice.
  const changes = [setHiddenCalendar('c'), removeHiddenCalendar('a'), setHiddenCalendar('b')];
  respond();
  await Promise.all(changes);
  expect(stored.get('hiddenCalendars')).toBe('b,c');
  await expect
    .poll(() => result.current)
    .toEqual({ hiddenCalendars: ['b', 'c'], loading: false, loaded: true });
  expect(send.mock.calls).toEqual([['switch_calendar'], ['switch_calendar']]);

  // Removing the last entries must leave a list that the next hook reads as empty but loaded.
  await removeHiddenCalendar('b');
  await removeHiddenCalendar('c');
  const next = await show();
  await expect.poll(() => next.result.current).toMatchObject({ hiddenCalendars: [], loaded: true });
});

test('if the storage fails, no calendars are hidden, loading ends, and changes still apply to this page', async () => {
  const broken = () => Promise.reject(new Error('quota'));
  vi.spyOn(storage, 'getItem').mockImplementation(broken);
  vi.spyOn(storage, 'setItem').mockImplementation(broken);
  const { result, act } = await show();
  await expect.poll(() => result.current.loaded).toBe(true);
  // Forgets what was sent while loading, so that only the events of the change are compared.
  send.mockClear();
  await act(() => setHiddenCalendar('a'));
  expect(result.current.hiddenCalendars).toEqual(['a']);
  expect(send.mock.calls).toEqual([
    ['switch_calendar'],
    ['err_from_storage_work', { rlog: 'err_from_storage_work', rlog_message: { error: 'Error: quota' } }],
  ]);
});
