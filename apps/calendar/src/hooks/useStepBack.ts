import { isFirstEntry } from '../utils/firstEntry';
import { useBackPressed } from './useBackPressed';

const goBack = (): void => window.history.back();

/**
 * Lets the host's back button lead from a page to the one before it. A page that is the first of its web view has none:
 * there the host leaves the client, as it does with `isExit`.
 */
export function useStepBack({ isExit = false, stepBack = goBack } = {}): void {
  const isFirst = isFirstEntry();
  useBackPressed(isExit || isFirst, isFirst ? undefined : stepBack);
}
