import { useMemo } from 'react';
import type { GridEvent } from '../GridEvent';
import { longerFirstByCalendarAndUid } from '../geometry/orders';

/** The events in the order of the strip, with the one that is being created among them. */
export const useSortFullDayEvents = (events: readonly GridEvent[], virtualEvent?: GridEvent): GridEvent[] =>
  useMemo(
    () => [...events, ...(virtualEvent ? [virtualEvent] : [])].sort(longerFirstByCalendarAndUid),
    [events, virtualEvent],
  );
