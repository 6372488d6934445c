import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { ImportCalendarUrlFormContainer } from '../import/ImportCalendarUrlFormContainer';
import { CalendarPopup } from './CalendarPopup';

/** Asks for the link. The popup that imports the calendar takes its place. */
export default function ImportCalendarLinkPopup() {
  const { showPopup, hidePopup } = usePopup();
  return (
    <CalendarPopup onClose={hidePopup}>
      <ImportCalendarUrlFormContainer
        onAdd={(url) => showPopup({ type: PopupTypes.ADD_IMPORT_CALENDAR_POPUP, data: { url } })}
        onCloseClick={hidePopup}
      />
    </CalendarPopup>
  );
}
