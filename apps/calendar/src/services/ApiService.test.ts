/*
 * Runs the service against a real Apollo client and cache, with a link that answers in-process
 * instead of a server. The cache therefore decides which lists are emitted, and the link counts
 * the requests that get past it. Each test calls `setUp` for its own client, cache and counter, so
 * no cached list carries over.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import {
  Access,
  CalendarStatus,
  CalendarsListQuery,
  CalendarsQuery,
  CalendarType,
  type CalendarWithAttendees,
} from '@quillon/calendar-api';
import { firstValueFrom, of } from 'rxjs';
import { expect, test } from 'vitest';
import { ApiService } from './ApiService';

const calendar: CalendarWithAttendees = {
  uid: 'A',
  title: 'Дом',
  status: CalendarStatus.ACCEPTED,
  type: CalendarType.PERSONAL,
  color: '#aabbcc',
  sortWeight: 1,
  owner: { email: 'anna@example.com', name: 'Анна' },
  isDefault: true,
  access: Access.FULL,
  attendees: [],
  reminders: [],
};

function setUp() {
  let requests = 0;
  // Runs once per request that the cache didn't answer. Any operation other than `CalendarsQuery`
  // gets an empty free/busy list.
  const link = new ApolloLink(({ operationName }) => {
    requests++;
    return of({ data: operationName === 'CalendarsQuery' ? { calendars: [calendar] } : { freebusy: [] } });
  });
  const client = new ApolloClient({ link, cache: new InMemoryCache() });
  const service = new ApiService(client);
  const lists: CalendarWithAttendees[][] = [];
  // Subscribed before anything is written, so `lists` holds every emission in order.
  service.calendars.subscribe((list) => lists.push(list));
  return { client, service, lists, getRequests: () => requests };
}

test('calendars are emitted when the cache changes, but never with fields missing', async () => {
  const { client, lists } = setUp();
  const { attendees, reminders, ...listed } = calendar;
  // Without `attendees` and `reminders` the cache can't fill `CalendarsQuery`, so the watcher gets
  // an incomplete result and skips it.
  client.writeQuery({ query: CalendarsListQuery, data: { calendars: [listed] } });
  await Promise.resolve();
  expect(lists).toEqual([]);

  client.writeQuery({ query: CalendarsQuery, data: { calendars: [calendar] } });
  expect(lists).toEqual([[calendar]]);
});

test('calendars come from the cache when they are there, free/busy always from the server', async () => {
  const { service, lists, getRequests } = setUp();
  await firstValueFrom(service.fetchCalendars());
  await firstValueFrom(service.fetchCalendars());
  expect(getRequests()).toBe(1);
  // Both the cache watcher and `fetchCalendars` can emit the same list, so only the last emission
  // is checked.
  expect(lists.at(-1)).toMatchObject([{ uid: 'A' }]);

  const variables = {
    from: '2026-05-12T00:00:00Z',
    to: '2026-05-26T00:00:00Z',
    forUsers: ['anna@example.com'],
  };
  await firstValueFrom(service.fetchFreebusy(variables));
  await firstValueFrom(service.fetchFreebusy(variables));
  // One request for the calendars plus two for free/busy, although both of those had the same
  // variables.
  expect(getRequests()).toBe(3);
});
