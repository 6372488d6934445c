import { useMemo } from 'react';
import type { GridEvent } from '../GridEvent';
import { longerFirstByCalendarAndUid } from '../geometry/orders';

/** Returns the all-day events in display order, including the one that is being created. */
export const useSortFullDayEvents = (events: readonly GridEvent[], virtualEvent?: GridEvent): GridEvent[] =>
  useMemo(
    () => [...events, ...(virtualEvent ? [virtualEvent] : [])].sort(longerFirstByCalendarAndUid),
    [events, virtualEvent],
  );
