import { send, supports } from '@quillon-core/bridge';
import { useContext } from 'react';
import { useLocation } from 'wouter';
import { touchRoutes } from '../../helpers/routes';
import { useAppConfiguration } from '../../services/appConfiguration';
import { ThemeManagerContext } from '../../theme/ThemeManagerContext';
import { isFirstEntry, isOpenedInPlace } from '../../utils/firstEntry';
import { ignoreDoubleTap } from '../../utils/ignoreDoubleTap';
import { useIsShown } from '../../utils/useIsShown';

interface LeavePageOptions {
  /** Whether the host shows the page in a popup, if it has popups. */
  isPopup?: boolean;
}

/**
 * Returns a function that leaves a finished page and goes back to the previous one. If there is none, the host closes
 * the web view, and a plain browser opens the agenda. The function does nothing if the user has already left the page.
 */
export function useLeavePage({ isPopup = false }: LeavePageOptions = {}): () => void {
  const isShown = useIsShown();
  const { appearance } = useContext(ThemeManagerContext);
  const { source } = useAppConfiguration();
  const [, navigate] = useLocation();
  return () => {
    if (!isShown.current) return;
    ignoreDoubleTap();
    const isFirst = isFirstEntry();
    const isInPopup = isFirst || (isPopup && !isOpenedInPlace());
    if (isInPopup && supports('ClosePopup')) send('ClosePopup');
    else if (!isFirst) window.history.back();
    else navigate(touchRoutes.agenda.getLocation(undefined, appearance, source), { replace: true });
  };
}
