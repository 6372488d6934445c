import type { AgendaEventItem } from '../../hooks/events/agenda/agendaItems';
import { EventReactButtons } from './EventReactButtons';
import { useSetRemindersFromCalendar } from './useSetRemindersFromCalendar';

/** The reaction buttons in an invitation's row. After a response, the event gets the reminders of its calendar. */
export default function AgendaEventReactButtons({ event }: { event: AgendaEventItem }) {
  const { uid, calendar: calendarUid, recurrenceId, eventStatus, isVirtual } = event;
  const { setRemindersFromCalendar } = useSetRemindersFromCalendar({ uid, calendarUid });
  return (
    <EventReactButtons
      uid={uid}
      calendarUid={calendarUid}
      recurrenceId={recurrenceId}
      status={eventStatus}
      isVirtual={isVirtual}
      useOldAccept={false}
      isReactPopups
      updateEvent={setRemindersFromCalendar}
      small
      bold
    />
  );
}
