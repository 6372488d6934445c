import type { EventURI } from '@quillon/calendar-api';
import { BridgeEventType } from '@quillon-core/bridge';
import { useLocation } from 'wouter';
import { eventUriKey } from '../../common/graphql/eventKey';
import { touchRoutes } from '../../helpers/routes';
import { toggleSidebar } from '../sidebar';
import { useBridgeSubscription } from '../useBridgeSubscription';

interface OpenEventViewPayload {
  uid?: string;
  calendar?: string;
  recurrenceId?: string | null;
}

/** Opens the event that the host asks for; `shown` is the one that the page shows already. */
export function useOpenEventFromBridge(shown?: EventURI): void {
  const [, navigate] = useLocation();
  useBridgeSubscription(
    BridgeEventType.OpenEventView,
    (payload) => {
      const { uid = '', calendar = '', recurrenceId }: OpenEventViewPayload = payload ?? {};
      toggleSidebar(false);
      // Navigating to the event that is already open would make the back button lead to it again. Keys are compared,
      // because hosts use different formats for `recurrenceId`.
      const isShown =
        shown && eventUriKey(shown) === eventUriKey({ uid, calendar, recurrenceID: recurrenceId ?? null });
      if (isShown) window.location.reload();
      else navigate(touchRoutes.edit.getLocation({ uid, calendar, recurrenceId }));
    },
    [navigate, shown],
  );
}
