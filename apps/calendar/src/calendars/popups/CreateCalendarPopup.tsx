/*
 * Shows the form for a new calendar in a popup. Until the user is loaded, the popup is empty but
 * can already be closed.
 */
import { usePopup } from '../../hooks/popup/usePopup';
import { useUser } from '../../user/useUser';
import { CreateCalendarForm } from '../create/CreateCalendarForm';
import { CalendarPopup } from './CalendarPopup';

export default function CreateCalendarPopup() {
  const { hidePopup } = usePopup();
  const { loaded } = useUser();
  return (
    <CalendarPopup onClose={hidePopup}>{loaded && <CreateCalendarForm onClose={hidePopup} />}</CalendarPopup>
  );
}
