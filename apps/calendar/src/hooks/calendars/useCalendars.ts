import type { DocumentNode } from '@apollo/client/core';
import { useQuery } from '@apollo/client/react';
import { CalendarsListQuery, type ListedCalendar, type TypedDocument } from '@quillon/calendar-api';

export type CalendarsDocument<Item> = TypedDocument<{ calendars: Item[] }, Record<string, never>>;

export type UseCalendarsOptions<Item> = useQuery.Options<{ calendars: Item[] }, Record<string, never>>;

/** A constant reference, so that values derived from it don't change either. */
const noCalendars: never[] = [];

/** Returns the user's calendars with the fields that the query selects. */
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
