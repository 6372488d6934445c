import { BridgeEventType } from '@quillon-core/bridge';
import { useLocation } from 'wouter';
import { touchRoutes } from '../../helpers/routes';
import { toggleSidebar } from '../sidebar';
import { useBridgeSubscription } from '../useBridgeSubscription';

interface OpenEventViewPayload {
  uid?: string;
  calendar?: string;
  recurrenceId?: string | null;
}

/** Opens the event that the host asks for. */
export function useOpenEventFromBridge({ fromEventPage = false } = {}): void {
  const [, navigate] = useLocation();
  useBridgeSubscription(
    BridgeEventType.OpenEventView,
    (payload) => {
      const { uid, calendar, recurrenceId }: OpenEventViewPayload = payload ?? {};
      toggleSidebar(false);
      const place = touchRoutes.edit.getLocation({ uid, calendar, recurrenceId });
      // The page of the very same event would not notice.
      if (fromEventPage && window.location.href.endsWith(place)) window.location.reload();
      else navigate(place);
    },
    [navigate, fromEventPage],
  );
}
