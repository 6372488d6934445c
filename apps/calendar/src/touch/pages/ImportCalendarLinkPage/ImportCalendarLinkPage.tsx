/*
 * Asks for the link of a calendar and then opens the import page with that link in its path.
 */
import { useLocation } from 'wouter';
import { ImportCalendarUrlFormContainer } from '../../../calendars/import/ImportCalendarUrlFormContainer';
import { FullHeightContainer } from '../../../components/FullHeightContainer';
import { ImportCalendarLinkBridgeRoute, touchRoutes } from '../../../helpers/routes';
import { useTouchCalendarsNavigation } from '../../../hooks/calendars/useTouchCalendarsNavigation';
import { toggleSidebar } from '../../../hooks/sidebar';
import { useHideSpinner } from '../useHideSpinner';

export default function ImportCalendarLinkPage() {
  const [, navigate] = useLocation();
  useTouchCalendarsNavigation(ImportCalendarLinkBridgeRoute);
  useHideSpinner();
  return (
    <FullHeightContainer>
      <ImportCalendarUrlFormContainer
        onAdd={(url) => {
          // The import page opens the sidebar again when it closes. It also goes back by two
          // history entries, so this navigation has to add one.
          toggleSidebar(false);
          navigate(touchRoutes.importCalendar.getLocation(url));
        }}
      />
    </FullHeightContainer>
  );
}
