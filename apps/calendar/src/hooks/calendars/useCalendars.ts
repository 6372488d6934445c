import type { DocumentNode } from '@apollo/client/core';
import { useQuery } from '@apollo/client/react';
import { CalendarsListQuery, type ListedCalendar, type TypedDocument } from '@quillon/calendar-api';

export type CalendarsDocument<Item> = TypedDocument<{ calendars: Item[] }, Record<string, never>>;

export type UseCalendarsOptions<Item> = useQuery.Options<{ calendars: Item[] }, Record<string, never>>;

/** The same list every time, so that what is made of it stays equal too. */
const noCalendars: never[] = [];

/** The user's calendars, as much of each as the query asks for. */
export function useCalendars<Item = ListedCalendar>(
  query?: CalendarsDocument<Item>,
  options?: UseCalendarsOptions<Item>,
): { calendars: Item[]; loading: boolean };
export function useCalendars(
  query: DocumentNode = CalendarsListQuery,
  options: UseCalendarsOptions<unknown> = {},
) {
  const { data, loading } = useQuery<{ calendars: unknown[] }, Record<string, never>>(query, options);
  return { calendars: data?.calendars ?? noCalendars, loading };
}
