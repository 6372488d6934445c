/*
 * Checks which responses the cache from initCache passes on to Apollo's own `write`, and that
 * skipping the others never leaves outdated data behind.
 */
import { InMemoryCache } from '@apollo/client/cache';
import { gql } from '@quillon/calendar-api';
import { afterEach, expect, it, vi } from 'vitest';
import { initCache } from './initCache';

const listQuery = gql<object, { from: string }>('query ($from: Time) { events(from: $from) { uid title } }');
const inboxQuery = gql<object, { from: string }>('{ inbox { events { hasEvents } } }');

const makeListData = (title: string) => ({
  events: ['a', 'b'].map((uid) => ({ __typename: 'Event', uid, title })),
});
const makeInboxData = () => ({
  inbox: { __typename: 'Inbox', events: { __typename: 'E', hasEvents: true } },
});

afterEach(() => vi.restoreAllMocks());

it('writes a response only when it or the cache has changed since the last write', () => {
  // The overriding method calls `super.write`, which is looked up on this prototype, so skipped
  // responses aren't counted.
  const filed = vi.spyOn(InMemoryCache.prototype, 'write');
  const cache = initCache();
  const countWrites = (from: string, title: string) => {
    filed.mockClear();
    const variables = { from };
    cache.writeQuery({ query: listQuery, variables, data: makeListData(title) });
    cache.writeQuery({ query: inboxQuery, variables, data: makeInboxData() });
    return filed.mock.calls.length;
  };
  const readTitles = () => cache.readQuery({ query: listQuery }) as ReturnType<typeof makeListData>;

  // The first inbox response changes the cache after the list was written, so the second round
  // writes the list again. Only the third finds the contents unchanged for both queries.
  countWrites('1', 'old');
  countWrites('1', 'old');
  expect(countWrites('1', 'old')).toBe(0);

  // A mutation's response renames one event, then the server sends the old name again.
  cache.modify({ id: 'a', fields: { title: () => 'renamed' } });
  // The next response equals the last one written, but the cache has changed, so it must not be
  // skipped.
  expect(readTitles().events[0]?.title).toBe('renamed');
  countWrites('1', 'old');
  expect(readTitles()).toEqual(makeListData('old'));

  countWrites('1', 'new');
  expect(readTitles()).toEqual(makeListData('new'));
  // Equal data for other variables still has to be written.
  expect(countWrites('2', 'new')).toBeGreaterThan(0);
});
