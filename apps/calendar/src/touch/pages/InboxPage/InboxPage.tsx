import { useState } from 'react';
import { Agenda } from '../../../components/Agenda/Agenda';
import { EmptyStateStub } from '../../../components/Agenda/EmptyState/EmptyStateStub';
import { AgendaReactButtons } from '../../../events/reactions/AgendaReactButtons';
import { inboxPageBridgeRoute } from '../../../helpers/routes';
import { AGENDA_TEST_IDS } from '../../../helpers/testIds/agenda';
import { useInboxEvents } from '../../../hooks/events/useInboxEvents';
import { useOpenAgendaEvent } from '../../../hooks/events/useOpenAgendaEvent';
import { useRouteChanged } from '../../../hooks/useRouteChanged';
import { useStepBack } from '../../../hooks/useStepBack';
import { useToggleSidebar } from '../../../hooks/useToggleSidebar';
import { useHideSpinner } from '../useHideSpinner';
import styles from './InboxPage.module.css';

/** The events to which the user is invited and has not answered. */
export default function InboxPage() {
  const [now] = useState(Date.now);
  const { days, isEmpty, loaded } = useInboxEvents(now);
  const openEvent = useOpenAgendaEvent();

  useToggleSidebar({ pageRoute: inboxPageBridgeRoute });
  useStepBack();
  useRouteChanged(inboxPageBridgeRoute);
  useHideSpinner();

  if (!loaded) return null;
  return (
    <div className={styles.page} data-test-id={AGENDA_TEST_IDS.INBOX_GRID}>
      {isEmpty ? (
        <EmptyStateStub
          date={new Date(now)}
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
