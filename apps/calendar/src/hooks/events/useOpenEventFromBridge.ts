import type { Time, UID } from '@quillon/calendar-api';
import { BridgeEventType } from '@quillon-core/bridge';
import { isEqual } from 'es-toolkit';
import { useLocation } from 'wouter';
import { touchRoutes } from '../../helpers/routes';
import { toggleSidebar } from '../sidebar';
import { useBridgeSubscription } from '../useBridgeSubscription';

interface OpenEventViewPayload {
  uid?: string;
  calendar?: string;
  recurrenceId?: string | null;
}

/** Opens the event that the host asks for; `shown` is the one that the page shows already. */
export function useOpenEventFromBridge(shown?: { uid: UID; calendar: UID; recurrenceID: Time | null }): void {
  const [, navigate] = useLocation();
  useBridgeSubscription(
    BridgeEventType.OpenEventView,
    (payload) => {
      const { uid, calendar, recurrenceId }: OpenEventViewPayload = payload ?? {};
      toggleSidebar(false);
      // The back button would lead to the very same event.
      if (isEqual(shown, { uid, calendar, recurrenceID: recurrenceId ?? null })) window.location.reload();
      else navigate(touchRoutes.edit.getLocation({ uid, calendar, recurrenceId }));
    },
    [navigate, shown],
  );
}
