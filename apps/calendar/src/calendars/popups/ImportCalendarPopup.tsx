/*
 * Shows the import form for a given link in a popup. The cross, the cancel button and a finished
 * import all call onClose and then hide the popup.
 */
import { ImportCalendarForm } from '../import/ImportCalendarForm';
import { CalendarPopup } from './CalendarPopup';
import { useClosePopup } from './useClosePopup';

interface ImportCalendarPopupProps {
  url: string;
  onClose?: () => void;
}

export default function ImportCalendarPopup({ url, onClose }: ImportCalendarPopupProps) {
  const close = useClosePopup(onClose);
  return (
    <CalendarPopup onClose={close}>
      <ImportCalendarForm url={url} onClose={close} />
    </CalendarPopup>
  );
}
