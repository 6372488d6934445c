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

/** Provides GraphQL operations to other services as observables. Subscribing to one sends the request. */
export class ApiService {
  /** Emits the user's calendars whenever they change. New subscribers get the latest list. */
  readonly calendars = new ReplaySubject<CalendarWithAttendees[]>(1);
  /** Never emits in this client, whose events are in the GraphQL cache. */
  readonly events = new Subject<Event[]>();

  constructor(private readonly client: ApolloClient) {
    client.cache.watch({
      query: CalendarsQuery,
      optimistic: false,
      callback: ({ complete, result }) => {
        // Other queries cache the same list with fewer fields.
        if (complete) this.calendars.next(result.calendars);
      },
    });
  }

  /** Uses the cached list if there is one. */
  fetchCalendars(): Observable<CalendarWithAttendees[]> {
    return defer(() => this.client.query({ query: CalendarsQuery })).pipe(
      map(({ data }) => data!.calendars),
      tap((calendars) => this.calendars.next(calendars)),
    );
  }

  reactEvent(variables: { input: ReactEventWithStatusInput }) {
    return defer(() => this.client.mutate({ mutation: ReactEventMutation, variables }));
  }

  /** Always sends a request, even if the data is cached. */
  fetchFreebusy(variables: FreebusyVariables) {
    return defer(() => this.client.query({ query: FreebusyQuery, variables, fetchPolicy: 'network-only' }));
  }

  markEventSpam(variables: { event: ComplaintEventSpamInput }) {
    return defer(() => this.client.mutate({ mutation: ComplaintSpamMutation, variables }));
  }
}
