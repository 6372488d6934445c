import type { ApolloClient } from '@apollo/client';
import {
  CalendarsQuery,
  type CalendarWithAttendees,
  type ComplaintEventSpamInput,
  ComplaintSpamMutation,
  type Event,
  FreebusyQuery,
  type FreebusyVariables,
  ReactEventMutation,
  type ReactEventWithStatusInput,
} from '@quillon/calendar-api';
import { defer, map, type Observable, ReplaySubject, Subject, tap } from 'rxjs';

/** The GraphQL operations of the reactive services. A request leaves when its stream is subscribed. */
export class ApiService {
  /** The user's calendars whenever they change, the latest list first. */
  readonly calendars = new ReplaySubject<CalendarWithAttendees[]>(1);
  /** Silent in this client: its events live in the GraphQL cache. */
  readonly events = new Subject<Event[]>();

  constructor(private readonly client: ApolloClient) {
    client.cache.watch({
      query: CalendarsQuery,
      optimistic: false,
      callback: ({ complete, result }) => {
        // Other queries fill the same list with fewer fields.
        if (complete) this.calendars.next(result.calendars);
      },
    });
  }

  /** Answers from the cache when the list is there. */
  fetchCalendars(): Observable<CalendarWithAttendees[]> {
    return defer(() => this.client.query({ query: CalendarsQuery })).pipe(
      map(({ data }) => data!.calendars),
      tap((calendars) => this.calendars.next(calendars)),
    );
  }

  reactEvent(variables: { input: ReactEventWithStatusInput }) {
    return defer(() => this.client.mutate({ mutation: ReactEventMutation, variables }));
  }

  /** Always asks the server. */
  fetchFreebusy(variables: FreebusyVariables) {
    return defer(() => this.client.query({ query: FreebusyQuery, variables, fetchPolicy: 'network-only' }));
  }

  markEventSpam(variables: { event: ComplaintEventSpamInput }) {
    return defer(() => this.client.mutate({ mutation: ComplaintSpamMutation, variables }));
  }
}
