import { useApolloClient } from '@apollo/client/react';
import { TutorialState, UserQuery } from '@quillon/calendar-api';
import { useState } from 'react';
import { useLocation } from 'wouter';
import { isFormOpen } from '../../helpers/routes';
import { useVantrel } from '../../hooks/useVantrel';
import { useUser } from '../../user/useUser';
import { getTutorialMutation, getTutorialVariables } from './getTutorialMutation';

/**
 * Leads a new user to the tutorial, once in the page's life; with `isSkipped` it is marked as done instead. Whoever is
 * on one of the exempt paths or has a form open stays there. The user is asked for anew even when the cache holds one.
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
        // The answer may come late: what somebody has begun to type by then is not taken away.
        navigate(target, { replace: true, state: window.history.state });
        logger.send('tutorial_open');
      }
    },
  });
}
