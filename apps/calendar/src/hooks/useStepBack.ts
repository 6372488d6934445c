import { isFirstEntry, isOpenedInPlace } from '../utils/firstEntry';
import { useBackPressed } from './useBackPressed';

const goBack = (): void => window.history.back();

/**
 * Makes the host's back button return to the previous page. With `isExit`, or on the first page of a web view, the host
 * leaves the client.
 */
export function useStepBack({ isExit = false, stepBack = goBack } = {}): void {
  const isFirst = isFirstEntry();
  useBackPressed(isExit || isFirst, isFirst ? undefined : stepBack);
}

/**
 * Makes the host's back button close a page that is opened in a popup. A host without popups shows such a page in place
 * of the previous one, and must return there.
 */
export function useClosePopupOnBack(): void {
  const isInPlace = isOpenedInPlace();
  useBackPressed(!isInPlace, isInPlace ? goBack : undefined);
}
