import { CalendarType, type ListedCalendar, type PublicCalendar, type UID } from '@quillon/calendar-api';
import { useMemo } from 'react';
import { useCalendars } from '../../hooks/calendars/useCalendars';
import { usePublicCalendars } from './usePublicCalendars';

export interface TutorialCalendars {
  /** Public calendars that the user already has. */
  selectedCalendars: readonly UID[];
  publicCalendars: readonly PublicCalendar[];
  loading: boolean;
}

const loadingCalendars: TutorialCalendars = { selectedCalendars: [], publicCalendars: [], loading: true };

export const getPublicCalendarsUidList = (calendars: readonly ListedCalendar[]): UID[] =>
  calendars.filter(({ type }) => type === CalendarType.HOLIDAYS).map(({ uid }) => uid);

/** Returns the public calendars and which of them the user has. Both lists are empty until both have loaded. */
export function useTutorial(): TutorialCalendars {
  const { calendars, loading: areOwnLoading } = useCalendars();
  const { publicCalendars, loading: arePublicLoading } = usePublicCalendars();
  const loading = areOwnLoading || arePublicLoading;
  return useMemo(
    () =>
      loading
        ? loadingCalendars
        : {
            selectedCalendars: getPublicCalendarsUidList(calendars),
            publicCalendars: publicCalendars ?? [],
            loading,
          },
    [calendars, publicCalendars, loading],
  );
}
