/*
 * Keeps the user's latest choice for each public calendar, and derives from it what to add and
 * what to remove.
 */
import type { UID } from '@quillon/calendar-api';
import { useState } from 'react';

interface CalendarSelection {
  uid: UID;
  isSelected: boolean;
}

/** Tracks which public calendars the user wants to add or remove, compared with those that they already have. */
export function usePublicCalendarsState(subscribedCalendars: readonly UID[]) {
  const [selections, setSelections] = useState<readonly CalendarSelection[]>([]);
  const createSelectHandler = (isSelected: boolean) => (uid: UID) =>
    setSelections((previous) => [...previous.filter((other) => other.uid !== uid), { uid, isSelected }]);
  // Choices that match the current subscription are left out. For a calendar the user already has,
  // selecting it lists nothing, while unselecting it lists it for removal.
  const listUids = (isSelected: boolean) =>
    selections
      .filter((one) => one.isSelected === isSelected && subscribedCalendars.includes(one.uid) !== isSelected)
      .map(({ uid }) => uid);

  return {
    needSubscriptionCalendars: listUids(true),
    needUnsubscriptionCalendars: listUids(false),
    selectPublicCalendar: createSelectHandler(true),
    unselectPublicCalendar: createSelectHandler(false),
  };
}
