/*
 * Loads a calendar and shows its edit form in a popup, or nothing until there is a calendar.
 */
import type { UID } from '@quillon/calendar-api';
import { useCalendar } from '../../hooks/calendars/useCalendar';
import { EditCalendarForm } from '../edit/EditCalendarForm';
import { CalendarPopup } from './CalendarPopup';
import { useClosePopup } from './useClosePopup';

interface EditCalendarPopupProps {
  uid: UID;
  handleCloseClick?: () => void;
}

export default function EditCalendarPopup({ uid, handleCloseClick }: EditCalendarPopupProps) {
  const close = useClosePopup(handleCloseClick);
  // An error while a calendar is present, as in a failed refresh, leaves the form open.
  const { calendar } = useCalendar(uid, {
    onError() {
      // An empty popup has no close button, and would block the page behind it.
      if (!calendar) close();
    },
  });
  if (!calendar) return null;
  // The key remounts the form for another uid, so values typed for one calendar don't carry over.
  return (
    <CalendarPopup onClose={close}>
      <EditCalendarForm key={uid} calendar={calendar} onClose={close} />
    </CalendarPopup>
  );
}
