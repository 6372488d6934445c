/*
 * Checks the keys that identify events, and how the cache from `initCache` normalizes, merges and
 * reads data. Each cache test starts with an empty cache, fills it with `writeQuery` so that the
 * type policies apply, and then reads it back with a query or looks at the extracted records. The
 * shared `event` helper supplies the fields that make up the key.
 */
import { gql, parseDateTime } from '@quillon/calendar-api';
import { describe, expect, it } from 'vitest';
import { eventKey } from './eventKey';
import { initCache } from './initCache';

const calendar = { __typename: 'Calendar', uid: 'c1' };
/**
 * The given fields come last and can replace the identifying ones. Without changes the cache ID is
 * `e1/c1`.
 */
const event = (fields: object) => ({
  __typename: 'Event',
  uid: 'e1',
  recurrenceID: null,
  calendar,
  ...fields,
});

const listQuery = gql<Record<string, unknown>, Record<string, unknown>>(`
  query List { events { uid recurrenceID title from calendar { uid } } }
`);
/**
 * Selects only fields that the list query stores, because `readQuery` returns null if one is
 * missing.
 */
const eventQuery = gql<{ event: unknown }, Record<string, unknown>>(`
  query One($eventUID: UID!, $calendarUID: UID!, $recurrentID: Time) {
    event(eventUID: $eventUID, calendarUID: $calendarUID, recurrentID: $recurrentID) { title from }
  }
`);

describe('eventKey', () => {
  // Both time formats lead to the same UTC instant: 13:00+03:00 is 10:00Z. "weekly" can't be
  // parsed, so that part is omitted, while a calendar without a UID still adds an empty part after
  // the slash.
  it.each([
    [{ uid: 'e' }, 'e'],
    [{ uid: 'e', calendar: { uid: 'c' } }, 'e/c'],
    [{ uid: 'e', recurrenceID: '20220615T100000Z', calendar: { uid: 'c' } }, 'e/2022-06-15T10:00:00.000Z/c'],
    [{ uid: 'e', recurrenceID: '2022-06-15T13:00:00+03:00' }, 'e/2022-06-15T10:00:00.000Z'],
    [{ uid: 'e', recurrenceID: 'weekly', calendar: {} }, 'e/'],
  ])('of %j', (like, key) => {
    expect(eventKey(like)).toBe(key);
  });
});

describe('the cache', () => {
  it('reads a single occurrence from a list that was stored before', () => {
    const cache = initCache();
    const recurrenceID = '2022-06-15T10:00:00Z';
    // The two events share a UID and a calendar, and only the recurrence ID keeps their records
    // apart. The `event` field itself is never written: its read function builds the key from the
    // arguments.
    cache.writeQuery({
      query: listQuery,
      data: {
        events: [
          event({ title: 'Series', from: '2022-06-14T10:00:00Z' }),
          event({ title: '', from: recurrenceID, recurrenceID }),
        ],
      },
    });
    const variables = { eventUID: 'e1', calendarUID: 'c1', recurrentID: recurrenceID };
    expect(cache.readQuery({ query: eventQuery, variables })?.event).toEqual({
      __typename: 'Event',
      title: 'Без названия',
      from: parseDateTime(recurrenceID),
    });
    expect(cache.identify(event({ calendar: { uid: 'c1' } }))).toBe('e1/c1');
    // The key for `c2` has no record, so the occurrence of the other calendar isn't returned.
    expect(cache.readQuery({ query: eventQuery, variables: { ...variables, calendarUID: 'c2' } })).toBeNull();
  });

  it('reads null lists and strings as empty ones', () => {
    const cache = initCache();
    const query = gql<{ calendars: unknown }, Record<string, unknown>>(
      'query Calendars { calendars { uid title reminders { type } } }',
    );
    cache.writeQuery({ query, data: { calendars: [{ ...calendar, title: null, reminders: null }] } });
    expect(cache.readQuery({ query })).toMatchObject({ calendars: [{ title: '', reminders: [] }] });
  });

  it('accepts null instead of an empty list of events', () => {
    const cache = initCache();
    const query = gql<{ events: unknown }, { from: string; to: string }>(`
      query Events($from: Time!, $to: Time!) {
        events(from: $from, to: $to) { uid calendar { uid } from to fullDay }
      }
    `);
    const variables = { from: '2022-06-15T10:00:00Z', to: '2022-06-15T11:00:00Z' };
    // The first null arrives with nothing stored, the second with one event stored. That event has
    // the same times as the range, so the second null must remove it.
    for (const events of [null, [event({ ...variables, fullDay: false })], null]) {
      cache.writeQuery({ query, variables, data: { events } });
      // The range isn't part of the field's name in the cache, because `keyArgs` is false.
      expect(cache.extract().ROOT_QUERY?.events).toHaveLength(events?.length ?? 0);
    }
  });

  it('keeps the fields that other queries have stored for the user and the inbox', () => {
    const cache = initCache();
    const write = (fields: string, data: Record<string, unknown>) =>
      cache.writeQuery({ query: gql<typeof data, object>(`{ ${fields} }`), data });
    // The user has no ID, so it is stored inside the root query. Without a merge function, the
    // next write would replace the whole object and lose the e-mail.
    write('user { email workingTime { from to } }', {
      user: { __typename: 'User', email: 'a@b', workingTime: { from: '09:00', to: '18:00' } },
    });
    write('user { workingTime { from } }', { user: { __typename: 'User', workingTime: { from: '10:00' } } });
    write('inbox { events { hasEvents connection(first: 100) { edges } } }', {
      inbox: { events: { hasEvents: true, connection: { edges: ['invitation'] } } },
    });
    write('inbox { events { hasEvents } }', { inbox: { events: { hasEvents: false } } });

    const query = gql<object, object>(`{
      user { email workingTime { from to } }
      inbox { events { hasEvents connection(first: 100) { edges } } }
    }`);
    // The later values win, and the fields that the second writes left out are still there.
    expect(cache.readQuery({ query })).toMatchObject({
      user: { email: 'a@b', workingTime: { from: '10:00', to: '18:00' } },
      inbox: { events: { hasEvents: false, connection: { edges: ['invitation'] } } },
    });
  });
});
