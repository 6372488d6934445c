/*
 * Tests the counting of time spent in a real browser, with its local storage but a fake clock.
 * `openPage` ends the previous page's timers and listeners and imports the module anew, while the
 * stored records stay, as they do on a reload. The tests then advance time and check two results:
 * the records in storage, and the warehouse data of the groups that were sent.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { system } from '../timing/system';
import type { TimespentSection } from './TimespentSection';

const KEY = '@quillon-core/dashboard:timespent_sections';
/**
 * In whole seconds, like the times in the records.
 */
const START = Date.UTC(2030, 0, 1) / 1000;

const stored = (): Partial<TimespentSection>[] | null => JSON.parse(localStorage.getItem(KEY) ?? 'null');
const durations = () => stored()?.map(({ user_id, duration_sec }) => [user_id, duration_sec]);

/**
 * By default, a record last updated at `START` that becomes outdated once more than 5 seconds have
 * passed.
 */
const record = (fields: Partial<TimespentSection>): TimespentSection => ({
  duration_sec: 3,
  last_duration_update_timestamp: START,
  open_timestamp: START,
  section: '__base__',
  user_id: 'a@b.ru',
  max_session_pause: 5,
  ...fields,
});
const store = (...records: unknown[]) => localStorage.setItem(KEY, JSON.stringify(records));

let visibility: DocumentVisibilityState;
/**
 * The event doesn't bubble, but listeners registered on the window for the capture phase receive
 * it all the same.
 */
const setVisibility = (state: DocumentVisibilityState) => {
  visibility = state;
  document.dispatchEvent(new Event('visibilitychange'));
};

const sent: unknown[] = [];
// Added once for the whole run. Modules imported without the `page` query are shared by the
// simulated pages, so this addon sees the groups of each of them.
system.addons.push({ start: () => {}, end: ({ parent, meta }) => !parent && sent.push(meta?.dwh) });

let pages = 0;
/**
 * Remembers the listeners added to the window, so that `closePage` can remove them.
 */
const listen = vi.spyOn(window, 'addEventListener');

const closePage = () => {
  // Otherwise the timers of the previous page would go on counting into the same storage.
  vi.clearAllTimers();
  for (const [type, listener] of listen.mock.calls.splice(0))
    window.removeEventListener(type, listener, true);
};

/** Starts counting like a newly loaded page. */
const openPage = async (login = 'a@b.ru') => {
  closePage();
  // A new query makes a new module address, so the browser runs the module again with fresh state.
  const module: typeof import('./timespent') = await import(
    /* @vite-ignore */ `./timespent.ts?page=${pages++}`
  );
  module.setTimespentsConfig({ login });
  return module.setTimespentsConfig;
};
const advanceTime = (seconds: number) => vi.advanceTimersByTime(seconds * 1000);

beforeEach(() => {
  sent.length = 0;
  visibility = 'visible';
  vi.spyOn(document, 'visibilityState', 'get').mockImplementation(() => visibility);
  // Without paint entries the first check comes after five seconds.
  vi.stubGlobal('PerformanceObserver', undefined);
  vi.useFakeTimers({ now: START * 1000 });
});

afterEach(() => {
  closePage();
  localStorage.removeItem(KEY);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('counts each second of a user once, even if the page is reloaded', async () => {
  for (let visit = 0; visit < 4; visit++) {
    await openPage();
    // The first second is counted after five seconds, and nine more follow, which makes 10 per
    // visit. The next visit's first count comes 5 seconds after the last one here and still
    // continues the record.
    advanceTime(5 + 9);
    expect(durations()).toEqual([['a@b.ru', (visit + 1) * 10]]);
  }
  expect(sent).toEqual([]);
});

it('starts counting only once if the login is set later', async () => {
  const setTimespentsConfig = await openPage('');
  // A second call must not start a second timer: the counts at 5, 6 and 7 seconds give exactly 3.
  setTimespentsConfig({ login: 'a@b.ru' });
  advanceTime(5 + 2);
  expect(durations()?.at(-1)).toEqual(['a@b.ru', 3]);
});

it('credits a user with the seconds counted before the login was set, unless they are outdated', async () => {
  const late = await openPage('');
  advanceTime(5 + 9);
  expect(durations()).toEqual([['', 10]]);
  // The record without a login passes to the user with its 10 seconds, and no second one is
  // created.
  late({ login: 'a@b.ru' });
  expect(durations()).toEqual([['a@b.ru', 10]]);

  const tooLate = await openPage('');
  // Last updated over a minute ago, far beyond the allowed pause of 5 seconds, so these 7 seconds
  // stay without a user.
  store(record({ user_id: '', duration_sec: 7, last_duration_update_timestamp: START - 60 }));
  tooLate({ login: 'a@b.ru' });
  expect(durations()).toEqual([
    ['', 7],
    ['a@b.ru', 0],
  ]);
});

it('sends a total after too long a pause, and starts a new one', async () => {
  store(record({ last_duration_update_timestamp: START - 1, duration_sec: 40 }));
  await openPage();
  // The record is now 5 seconds old, which is just within the limit. One second later its age of 6
  // exceeds it.
  advanceTime(4);
  expect(durations()).toEqual([['a@b.ru', 40]]);
  advanceTime(1);
  // Sending takes asynchronous steps, so promise callbacks must get a chance to run as well.
  await vi.advanceTimersByTimeAsync(20);
  expect(durations()).toEqual([['a@b.ru', 0]]);
  expect(sent).toEqual([
    {
      domain: window.location.host,
      pause_allowed_sec: 5,
      ...record({ last_duration_update_timestamp: START - 1, duration_sec: 40 }),
    },
  ]);
});

it('sends outdated records of other users, and keeps running records of other sections', async () => {
  const old = { last_duration_update_timestamp: START - 60 };
  store(
    record({ ...old, user_id: 'old@b.ru', duration_sec: 7 }),
    record({ ...old, user_id: 'empty@b.ru', duration_sec: 0 }),
    record({ last_duration_update_timestamp: START + 4, section: 'mail' }),
  );
  await openPage();
  advanceTime(5);
  await vi.advanceTimersByTimeAsync(20);
  // The first pair is the record of the `mail` section, which has the default user. The second is
  // this page's own, with its first second. The outdated record of 0 seconds is removed without
  // being sent.
  expect(durations()).toEqual([
    ['a@b.ru', 3],
    ['a@b.ru', 1],
  ]);
  expect(sent).toMatchObject([{ user_id: 'old@b.ru', duration_sec: 7 }]);
});

it('counts only while the page is visible, even if configured several times', async () => {
  const setTimespentsConfig = await openPage('');
  advanceTime(5);
  setTimespentsConfig({ login: 'a@b.ru' });
  advanceTime(5);
  const before = durations()?.at(-1)?.[1];
  setVisibility('hidden');
  advanceTime(4);
  expect(durations()?.at(-1)).toEqual(['a@b.ru', before]);
  setVisibility('visible');
  advanceTime(2);
  // Three counts fit into two seconds because one is made on the return itself. The 4 seconds
  // spent hidden are not added, but are short enough to continue the record.
  expect(durations()?.at(-1)).toEqual(['a@b.ru', Number(before) + 3]);
});

it('immediately continues the stored record of the configured section', async () => {
  const setTimespentsConfig = await openPage();
  // Replaces the whole list, including the record this page has just created, so a single one is
  // expected below.
  store(record({ section: 'mail', duration_sec: 3 }));
  setTimespentsConfig({ section: 'mail', login: 'a@b.ru' });
  // Choosing the section counts a second at once, from 3 to 4, without waiting for the first
  // check.
  expect(durations()).toEqual([['a@b.ru', 4]]);
  advanceTime(2);
  expect(durations()).toEqual([['a@b.ru', 6]]);
});

// `JSON.stringify` omits properties that are undefined, so the last record really lacks its field.
it.each([
  ['an empty list', '[]'],
  ['invalid JSON', '{'],
  ['a record that lacks a field', JSON.stringify([{ ...record({}), open_timestamp: undefined }])],
])('replaces invalid stored data: %s', async (_, text) => {
  localStorage.setItem(KEY, text);
  await openPage();
  expect(durations()).toEqual([['a@b.ru', 0]]);
});

it('works without storage, and sends a record only after removing it from there', async () => {
  const throwError = () => {
    throw new Error('denied');
  };
  const methods = (['getItem', 'setItem'] as const).map((name) =>
    vi.spyOn(Storage.prototype, name).mockImplementation(throwError),
  );
  await openPage();
  expect(() => advanceTime(10)).not.toThrow();
  for (const method of methods) method.mockRestore();

  store(record({ last_duration_update_timestamp: START - 60 }));
  // Taking the outdated record off the list now fails, and the old list remains. If it were sent
  // anyway, the next check would find it and send it again.
  const write = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(throwError);
  await openPage();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(sent).toEqual([]);
  write.mockRestore();
  // With storage working again, a later check removes the record and sends it exactly once.
  await vi.advanceTimersByTimeAsync(3000);
  expect(sent).toHaveLength(1);
});
