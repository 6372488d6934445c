import { send } from '@quillon-core/bridge';
import { useEffect } from 'react';
import { Tutorial } from '../../../calendars/tutorial/Tutorial';
import { TutorialFooter } from '../../../calendars/tutorial/TutorialFooter';
import { useSkipTutorial } from '../../../calendars/tutorial/useSkipTutorial';
import { useTutorial } from '../../../calendars/tutorial/useTutorial';
import { FullHeightContainer } from '../../../components/FullHeightContainer';
import { TUTORIAL_BRIDGE_ROUTE } from '../../../helpers/routes';
import { historyBackWithSidebar } from '../../../hooks/sidebar';
import { useBackPressed } from '../../../hooks/useBackPressed';
import { useRouteChanged } from '../../../hooks/useRouteChanged';
import { useToggleSidebar } from '../../../hooks/useToggleSidebar';
import { isFirstEntry } from '../../../utils/firstEntry';
import { getUrlParams } from '../../../utils/urlParams';

/** Lets the user choose public calendars. New users see this page first, later it is part of the settings. */
export default function TutorialPage() {
  const isSettings = getUrlParams(window.location.href).settings === true;
  const tutorial = useTutorial();
  const { publicCalendars, loading } = tutorial;
  const skip = useSkipTutorial();

  useToggleSidebar({ pageRoute: TUTORIAL_BRIDGE_ROUTE, enableToggle: isSettings });
  // A reopened web view can start with this page, and then has no page to go back to.
  const isExit = isSettings && isFirstEntry();
  const goBack = isSettings ? historyBackWithSidebar : skip;
  useBackPressed(isExit, isExit ? undefined : goBack);
  useRouteChanged(TUTORIAL_BRIDGE_ROUTE);
  // Also hides the spinner if the list can't be loaded, so that the user can leave the page.
  useEffect(() => {
    if (!loading) send('HideSpinner');
  }, [loading, publicCalendars]);

  return (
    <FullHeightContainer>
      <Tutorial
        {...tutorial}
        text="Выберите интересные события, чтобы их не пропустить."
        renderFooter={({ isSaveButton, ...props }) => (
          <TutorialFooter {...props} isSaveButton={isSettings || isSaveButton} />
        )}
      />
    </FullHeightContainer>
  );
}
