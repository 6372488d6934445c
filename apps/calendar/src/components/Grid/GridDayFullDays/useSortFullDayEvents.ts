import { useMemo } from 'react';
import type { EventView } from '../EventView';
import { longerFirstByCalendarAndUid } from '../geometry/orders';

/** The events in the order of the strip, with the one that is being created among them. */
export const useSortFullDayEvents = (events: readonly EventView[], virtualEvent?: EventView): EventView[] =>
  useMemo(
    () => [...events, ...(virtualEvent ? [virtualEvent] : [])].sort(longerFirstByCalendarAndUid),
    [events, virtualEvent],
  );
