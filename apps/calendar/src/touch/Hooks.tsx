import { BridgeEventType, send } from '@quillon-core/bridge';
import { startOfDay } from 'date-fns';
import { useContext, useEffect } from 'react';
import { useLocation } from 'wouter';
import { useTutorialRedirect } from '../calendars/tutorial/useTutorialRedirect';
import { touchRoutes } from '../helpers/routes';
import { usePopup } from '../hooks/popup/usePopup';
import { useBridgeSubscription } from '../hooks/useBridgeSubscription';
import { useCommonServices } from '../services/container';
import { ThemeManagerContext } from '../theme/ThemeManagerContext';
import { isTutorialDisabled } from '../utils/buildOptions';
import { keepLaunchParams } from '../utils/launchParams';
import { urlParams } from '../utils/urlParams';
import { useCurrentTime } from '../utils/useCurrentTime';
import { useUpdateEffect } from '../utils/useUpdateEffect';
import { refresh } from './steps/refresh';
import { useRetryUnanswered } from './useRetryUnanswered';

const { templates, tutorial } = touchRoutes;

/** What goes on under every page. */
export function Hooks() {
  const { commonServices } = useCommonServices();
  const [path] = useLocation();

  useEffect(() => {
    commonServices?.loggerService.log.add('location change', { l: window.location.href });
  }, [path]);

  // A page's question must not stay over the next page.
  const { hidePopup } = usePopup();
  useEffect(() => hidePopup, [path]);

  const { appearance } = useContext(ThemeManagerContext);
  useEffect(() => keepLaunchParams(appearance), [appearance]);

  // Outside a host app nobody else asks for a new day. In another time zone the day begins at another moment.
  const today = startOfDay(useCurrentTime()).getTime();
  useUpdateEffect(refresh, [today]);

  useBridgeSubscription(BridgeEventType.Ping, () => send('Pong'));
  useRetryUnanswered();
  useTutorialRedirect(tutorial.getLocation(false), Boolean(urlParams.skip_tutorial) || isTutorialDisabled(), [
    templates.create,
    templates.tutorial,
  ]);
  return null;
}
