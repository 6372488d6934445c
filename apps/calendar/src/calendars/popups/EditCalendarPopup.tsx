import type { UID } from '@quillon/calendar-api';
import { useCalendar } from '../../hooks/calendars/useCalendar';
import { usePopup } from '../../hooks/popup/usePopup';
import { EditCalendarForm } from '../edit/EditCalendarForm';
import { CalendarPopup } from './CalendarPopup';

interface EditCalendarPopupProps {
  uid: UID;
  handleCloseClick?: () => void;
}

export default function EditCalendarPopup({ uid, handleCloseClick }: EditCalendarPopupProps) {
  const { hidePopup } = usePopup();
  const { calendar } = useCalendar(uid);
  const close = () => {
    handleCloseClick?.();
    hidePopup();
  };
  if (!calendar) return null;
  return (
    <CalendarPopup onClose={close}>
      <EditCalendarForm key={uid} calendar={calendar} onClose={close} />
    </CalendarPopup>
  );
}
