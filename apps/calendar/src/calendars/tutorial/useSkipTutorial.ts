/*
 * Completes the tutorial with a mutation that changes no calendars, and opens the start page only
 * after it succeeds.
 */
import { useApolloClient } from '@apollo/client/react';
import { withRequestTimeout } from '../../common/graphql/withRequestTimeout';
import { useVantrel } from '../../hooks/useVantrel';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { getTutorialMutation, getTutorialVariables } from './getTutorialMutation';
import { useOpenStartPage } from './useOpenStartPage';

/** Returns a function that completes and leaves the tutorial without a selection. */
export function useSkipTutorial() {
  const client = useApolloClient();
  const logger = useVantrel();
  const openStartPage = useOpenStartPage();

  return useOneAtATime(async () => {
    try {
      await withRequestTimeout((context) =>
        client.mutate({ mutation: getTutorialMutation(), variables: getTutorialVariables(), context }),
      );
    } catch {
      // A request that fails or times out ends here without navigation, so the tutorial stays open
      // and the user can try again.
      logger.send('tutorial_skip_failed');
      return;
    }
    logger.send('tutorial_skip_success');
    openStartPage();
  });
}
