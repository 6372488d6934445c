import { usePopup } from '../../hooks/popup/usePopup';
import { CreateCalendarForm } from '../create/CreateCalendarForm';
import { CalendarPopup } from './CalendarPopup';

export default function CreateCalendarPopup() {
  const { hidePopup } = usePopup();
  return (
    <CalendarPopup onClose={hidePopup}>
      <CreateCalendarForm onClose={hidePopup} />
    </CalendarPopup>
  );
}
