import type { UID } from '@quillon/calendar-api';
import { useState } from 'react';

interface Wish {
  uid: UID;
  isWanted: boolean;
}

/** Tracks which public calendars the user wants to add or remove, compared with those that they already have. */
export function usePublicCalendarsState(subscribedCalendars: readonly UID[]) {
  const [wishes, setWishes] = useState<readonly Wish[]>([]);
  const wish = (isWanted: boolean) => (uid: UID) =>
    setWishes((previous) => [...previous.filter((other) => other.uid !== uid), { uid, isWanted }]);
  const listUids = (isWanted: boolean) =>
    wishes
      .filter((one) => one.isWanted === isWanted && subscribedCalendars.includes(one.uid) !== isWanted)
      .map(({ uid }) => uid);

  return {
    needSubscriptionCalendars: listUids(true),
    needUnsubscriptionCalendars: listUids(false),
    selectPublicCalendar: wish(true),
    unselectPublicCalendar: wish(false),
  };
}
