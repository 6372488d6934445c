import { BridgeEventType, send } from '@quillon-core/bridge';
import { useEffect } from 'react';
import { useLocation } from 'wouter';
import { useTutorialRedirect } from '../calendars/tutorial/useTutorialRedirect';
import { touchRoutes } from '../helpers/routes';
import { useBridgeSubscription } from '../hooks/useBridgeSubscription';
import { useCommonServices } from '../services/container';
import { isTutorialDisabled } from '../utils/buildOptions';
import { urlParams } from '../utils/urlParams';
import { useRetryUnanswered } from './useRetryUnanswered';

const { templates, tutorial } = touchRoutes;

/** What goes on under every page. */
export function Hooks() {
  const { commonServices } = useCommonServices();
  const [path] = useLocation();

  useEffect(() => {
    commonServices?.loggerService.log.add('location change', { l: window.location.href });
  }, [path]);

  useBridgeSubscription(BridgeEventType.Ping, () => send('Pong'));
  useRetryUnanswered();
  useTutorialRedirect(tutorial.getLocation(false), Boolean(urlParams.skip_tutorial) || isTutorialDisabled(), [
    templates.create,
    templates.tutorial,
  ]);
  return null;
}
