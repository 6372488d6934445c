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
import { useRetryFailedQueries } from './useRetryFailedQueries';

const { templates, tutorial } = touchRoutes;

/** Runs the effects and subscriptions that all pages share. */
export function Hooks() {
  const { commonServices } = useCommonServices();
  const [path] = useLocation();

  useEffect(() => {
    commonServices?.loggerService.log.add('location change', { l: window.location.href });
  }, [path]);

  // A popup that was opened by one page must not stay open over the next.
  const { hidePopup } = usePopup();
  useEffect(() => hidePopup, [path]);

  const { appearance } = useContext(ThemeManagerContext);
  useEffect(() => keepLaunchParams(appearance), [appearance]);

  // Without a host, nothing else refreshes the page on a new day. The start of the day also changes with the time zone.
  const today = startOfDay(useCurrentTime()).getTime();
  useUpdateEffect(refresh, [today]);

  useBridgeSubscription(BridgeEventType.Ping, () => send('Pong'));
  useRetryFailedQueries();
  useTutorialRedirect(tutorial.getLocation(false), Boolean(urlParams.skip_tutorial) || isTutorialDisabled(), [
    templates.create,
    templates.tutorial,
  ]);
  return null;
}
