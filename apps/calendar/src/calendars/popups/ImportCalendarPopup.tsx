import { usePopup } from '../../hooks/popup/usePopup';
import { ImportCalendarForm } from '../import/ImportCalendarForm';
import { CalendarPopup } from './CalendarPopup';

export default function ImportCalendarPopup({ url }: { url: string }) {
  const { hidePopup } = usePopup();
  return (
    <CalendarPopup onClose={hidePopup}>
      <ImportCalendarForm url={url} onClose={hidePopup} />
    </CalendarPopup>
  );
}
