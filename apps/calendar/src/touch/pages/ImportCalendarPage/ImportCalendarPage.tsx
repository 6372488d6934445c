import { useState } from 'react';
import { ImportCalendarForm } from '../../../calendars/import/ImportCalendarForm';
import { FullHeightContainer } from '../../../components/FullHeightContainer';
import { getLastPathParam, ImportCalendarBridgeRoute } from '../../../helpers/routes';
import { useTouchCalendarsNavigation } from '../../../hooks/calendars/useTouchCalendarsNavigation';
import { toggleSidebar } from '../../../hooks/sidebar';
import { useHideSpinner } from '../useHideSpinner';

/** Goes back to the page on which the sidebar was opened, skipping the page that asked for the link. */
function leaveImport(): void {
  toggleSidebar(true);
  window.history.go(-2);
}

export default function ImportCalendarPage() {
  const [url] = useState(() => getLastPathParam(window.location.pathname));
  useTouchCalendarsNavigation(ImportCalendarBridgeRoute);
  useHideSpinner();
  return (
    <FullHeightContainer>
      <ImportCalendarForm url={url} onClose={leaveImport} />
    </FullHeightContainer>
  );
}
