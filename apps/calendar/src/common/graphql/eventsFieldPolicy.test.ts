/*
 * Checks which stored events a read of the `events` field returns for a range, and which it
 * reports to the logger. `storeEvents` restores ready-made records into a real cache, so the
 * policy's read function runs but its merge function doesn't. The time zone belongs to the whole
 * process, so it is put back after each test.
 */
import { AttendeeStatus, FetchEventsQuery } from '@quillon/calendar-api';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { initCache } from './initCache';

const machineZone = process.env.TZ;

interface StoredEvent {
  uid: string;
  from?: string;
  to?: string;
  fullDay?: boolean;
  status?: AttendeeStatus;
  isDeleted?: boolean;
}

/** Creates a cache with these events in its list. `read` returns the UIDs of the events in a range. */
function storeEvents(events: StoredEvent[]) {
  const sendImmediately = vi.fn();
  const cache = initCache({
    send() {},
    sendImmediately,
    sendWithoutQueue() {},
    log: { add() {}, error() {} },
  });
  // The defaults come first, so that a test's own fields win.
  const toReference = ({ uid, ...fields }: StoredEvent) => {
    const __ref = `${uid}/c`;
    const defaults = { fullDay: false, isDeleted: false, status: AttendeeStatus.ACCEPTED };
    return { __ref, entity: { __typename: 'Event', uid, ...defaults, ...fields } };
  };
  const stored = events.map(toReference);
  // `gone/c` has no record. With a range it is dropped without a report, because it has no times;
  // without one, Apollo Client leaves the dangling reference out of the result.
  cache.restore({
    ROOT_QUERY: {
      __typename: 'Query',
      events: [...stored.map(({ __ref }) => ({ __ref })), { __ref: 'gone/c' }],
    },
    ...Object.fromEntries(stored.map(({ __ref, entity }) => [__ref, entity])),
  });
  const read = (from?: Date | string, to?: Date | string) => {
    const { result } = cache.diff<{ events?: { uid: string }[] }>({
      query: FetchEventsQuery,
      variables: { from, to },
      optimistic: false,
      returnPartialData: true,
    });
    return result?.events?.map(({ uid }) => uid);
  };
  return { read, sendImmediately };
}

describe('the stored list of events', () => {
  afterEach(() => {
    // Assigning undefined would set the variable to the text "undefined".
    if (machineZone === undefined) delete process.env.TZ;
    else process.env.TZ = machineZone;
  });

  it.each([
    'Pacific/Honolulu',
    'America/New_York',
    'UTC',
    'Europe/Moscow',
    'Asia/Tokyo',
    'Pacific/Kiritimati',
  ])('shows a full-day event on its own days only, in %s', (zone) => {
    process.env.TZ = zone;
    // Without this check, a zone that didn't take effect would go unnoticed.
    expect(Intl.DateTimeFormat().resolvedOptions().timeZone).toBe(zone);
    // Month 5 is June. In Tokyo, day 15 gives 2022-06-14T15:00:00Z.
    const localMidnight = (day: number) => new Date(2022, 5, day).toISOString();
    const { read } = storeEvents([
      { uid: 'utc', fullDay: true, from: '2022-06-15T00:00:00Z', to: '2022-06-17T00:00:00Z' },
      { uid: 'local', fullDay: true, from: localMidnight(15), to: localMidnight(17) },
    ]);
    // Each day is queried from one local midnight to the next. Both events cover the 15th and
    // 16th: their end is 1 ms before midnight of the 17th, so the query for the 17th finds
    // nothing.
    const counts = [14, 15, 16, 17].map(
      (day) => read(new Date(2022, 5, day), new Date(2022, 5, day + 1))?.length,
    );
    expect(counts).toEqual([0, 2, 2, 0]);
  });

  it('returns the events that overlap the range, except deleted and declined ones', () => {
    const time = { from: '2022-06-15T10:00:00Z', to: '2022-06-15T11:00:00Z' };
    const { read, sendImmediately } = storeEvents([
      { uid: 'shown', ...time },
      { uid: 'deleted', ...time, isDeleted: true },
      { uid: 'declined', ...time, status: AttendeeStatus.DECLINED },
    ]);
    // The range starts one minute before the event ends. The next two ranges only touch it, at
    // 11:00 and at 10:00.
    expect(read('2022-06-15T10:59:00Z', '2022-06-15T12:00:00Z')).toEqual(['shown']);
    expect(read('2022-06-15T11:00:00Z', '2022-06-15T12:00:00Z')).toEqual([]);
    expect(read('2022-06-15T09:00:00Z', '2022-06-15T10:00:00Z')).toEqual([]);
    // Without a range every time matches, but the deleted and declined events are still left out.
    expect(read()).toEqual(['shown']);
    expect(sendImmediately).not.toHaveBeenCalled();
  });

  it('includes a zero-length event in the interval that starts at its time, not in the one that ends there', () => {
    const midnight = '2022-06-15T00:00:00Z';
    const { read } = storeEvents([{ uid: 'reminder', from: midnight, to: midnight }]);
    // Start and end equal the start of the range, so only the `inputStart === start` condition
    // lets the event in.
    expect(read(midnight, '2022-06-16T00:00:00Z')).toEqual(['reminder']);
    expect(read('2022-06-14T00:00:00Z', midnight)).toEqual([]);
  });

  // The full-day event ends 1 ms before it starts, because the last day is counted back from the
  // stored end. The invalid end becomes NaN, which fails the comparison as well.
  it.each([
    [
      'a full-day event of zero length',
      { fullDay: true, from: '2022-06-15T00:00:00Z', to: '2022-06-15T00:00:00Z' },
    ],
    ['an event that ends before it starts', { from: '2022-06-15T11:00:00Z', to: '2022-06-15T10:00:00Z' }],
    ['an event with an invalid end', { from: '2022-06-15T11:00:00Z', to: 'soon' }],
  ])('excludes and reports %s', (_, times) => {
    const { read, sendImmediately } = storeEvents([{ uid: 'odd', ...times }]);
    const [from, to] = ['2022-06-01T00:00:00Z', '2022-07-01T00:00:00Z'];
    expect(read(from, to)).toEqual([]);
    expect(sendImmediately).toHaveBeenCalledWith('cache_error_interval', {
      rlog: 'cache_error_interval',
      rlog_message: { event_ref: { __ref: 'odd/c' }, input_from: from, input_to: to },
    });
  });

  it('reports every event when the range ends before it starts', () => {
    const time = { from: '2022-06-15T10:00:00Z', to: '2022-06-15T11:00:00Z' };
    const { read, sendImmediately } = storeEvents([
      { uid: 'a', ...time },
      { uid: 'b', ...time },
    ]);
    expect(read('2022-07-01T00:00:00Z', '2022-06-01T00:00:00Z')).toEqual([]);
    // The range is checked once for each event that has times, so the dangling reference adds no
    // third report.
    expect(sendImmediately).toHaveBeenCalledTimes(2);
  });
});
