/*
 * Draws the days from `useInboxEvents` as an agenda, or an empty state if there are none. The list
 * is fetched again when the host sends a poll event and when the page becomes visible, so that new
 * invitations appear without a reload.
 */
import { BridgeEventType } from '@quillon-core/bridge';
import { Agenda } from '../../../components/Agenda/Agenda';
import { EmptyStateStub } from '../../../components/Agenda/EmptyState/EmptyStateStub';
import { AgendaReactButtons } from '../../../events/reactions/AgendaReactButtons';
import { inboxPageBridgeRoute } from '../../../helpers/routes';
import { AGENDA_TEST_IDS } from '../../../helpers/testIds/agenda';
import { useInboxEvents } from '../../../hooks/events/useInboxEvents';
import { useOpenAgendaEvent } from '../../../hooks/events/useOpenAgendaEvent';
import { useBridgeSubscription } from '../../../hooks/useBridgeSubscription';
import { useRouteChanged } from '../../../hooks/useRouteChanged';
import { useStepBack } from '../../../hooks/useStepBack';
import { useToggleSidebar } from '../../../hooks/useToggleSidebar';
import { useCurrentTime } from '../../../utils/useCurrentTime';
import { useOnPageVisible } from '../../../utils/useOnPageVisible';
import { useHideSpinner } from '../useHideSpinner';
import styles from './InboxPage.module.css';

/** The events to which the user is invited but hasn't responded. */
export default function InboxPage() {
  const now = useCurrentTime();
  // Takes the time as a number, which compares by value, unlike a `Date` object.
  const { days, isEmpty, loaded, refetch } = useInboxEvents(now.getTime());
  const openEvent = useOpenAgendaEvent();

  useToggleSidebar({ pageRoute: inboxPageBridgeRoute });
  useStepBack();
  useRouteChanged(inboxPageBridgeRoute);
  useHideSpinner();
  // `refetch` is also listed as a dependency, so that the subscription doesn't keep calling an
  // outdated function.
  useBridgeSubscription(BridgeEventType.Poll, refetch, [refetch]);
  useOnPageVisible(refetch);

  // This return must stay below the hooks, which React needs in the same order on each render. It
  // also means that the page is connected to the host before the events have loaded, and that the
  // empty state doesn't flash up meanwhile.
  if (!loaded) return null;
  return (
    <div className={styles.page} data-test-id={AGENDA_TEST_IDS.INBOX_GRID}>
      {isEmpty ? (
        <EmptyStateStub
          date={now}
          text="У вас нет новых приглашений"
          testId={AGENDA_TEST_IDS.EMPTY_STATE}
          inboxLinkTestId={AGENDA_TEST_IDS.INBOX_LINK}
          isTouch
        />
      ) : (
        <Agenda
          days={days}
          onEventClick={openEvent}
          reactButtons={AgendaReactButtons}
          eventTestId={AGENDA_TEST_IDS.INBOX}
          isTouch
        />
      )}
    </div>
  );
}
