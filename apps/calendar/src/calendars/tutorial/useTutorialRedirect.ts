import { useApolloClient } from '@apollo/client/react';
import { TutorialState, UserQuery } from '@quillon/calendar-api';
import { useState } from 'react';
import { useLocation } from 'wouter';
import { isFormOpen } from '../../helpers/routes';
import { useVantrel } from '../../hooks/useVantrel';
import { useUser } from '../../user/useUser';
import { getTutorialMutation, getTutorialVariables } from './getTutorialMutation';

/**
 * Redirects new users to the tutorial, once per page load, or marks it as completed if `isSkipped` is set. Doesn't
 * redirect from exempt paths or open forms. Relies on the user's current state on the server, not on the cached one.
 */
export function useTutorialRedirect(
  target: string,
  isSkipped: boolean,
  exemptPaths: readonly string[] = [],
): void {
  const client = useApolloClient();
  const logger = useVantrel();
  const [path, navigate] = useLocation();
  const isExempt = exemptPaths.includes(path);
  const [isDone, setDone] = useState(isExempt);

  const skip = async () => {
    try {
      await client.mutate({ mutation: getTutorialMutation(), variables: getTutorialVariables() });
      logger.send('tutorial_auto_skip_success');
    } catch {
      logger.send('tutorial_auto_skip_failed');
    }
  };

  useUser(UserQuery, {
    fetchPolicy: 'network-only',
    skip: isDone,
    onCompleted: ({ user }) => {
      setDone(true);
      if (user.tutorial !== TutorialState.START_SCREEN) return;
      if (isSkipped) {
        skip();
      } else if (!isExempt && !isFormOpen()) {
        // The response may arrive late, and the redirect must not discard what the user has typed by then.
        navigate(target, { replace: true, state: window.history.state });
        logger.send('tutorial_open');
      }
    },
  });
}
