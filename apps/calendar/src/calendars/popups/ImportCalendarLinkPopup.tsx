import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { ImportCalendarUrlFormContainer } from '../import/ImportCalendarUrlFormContainer';
import { CalendarPopup } from './CalendarPopup';
import { useClosePopup } from './useClosePopup';

/** Asks for the link of a calendar. Is then replaced by the popup that imports the calendar. */
export default function ImportCalendarLinkPopup({ onClose }: { onClose?: () => void }) {
  const { showPopup } = usePopup();
  const close = useClosePopup(onClose);
  return (
    <CalendarPopup onClose={close}>
      <ImportCalendarUrlFormContainer
        onAdd={(url) => showPopup({ type: PopupTypes.ADD_IMPORT_CALENDAR_POPUP, data: { url, onClose } })}
        onCloseClick={close}
      />
    </CalendarPopup>
  );
}
