import { send, supports } from '@quillon-core/bridge';
import { useContext } from 'react';
import { useLocation } from 'wouter';
import { touchRoutes } from '../../helpers/routes';
import { useAppConfiguration } from '../../services/appConfiguration';
import { ThemeManagerContext } from '../../theme/ThemeManagerContext';
import { isFirstEntry } from '../../utils/firstEntry';
import { useIsShown } from '../../utils/useIsShown';

interface LeavePageOptions {
  /** The host has opened a view of its own for the page. */
  isPopup?: boolean;
}

/**
 * Leads from a page that is done to the one before it. Where there is none, the host closes the web view, and a plain
 * browser shows the agenda. Whoever has left the page already stays where they are.
 */
export function useLeavePage({ isPopup = false }: LeavePageOptions = {}): () => void {
  const isShown = useIsShown();
  const { appearance } = useContext(ThemeManagerContext);
  const { source } = useAppConfiguration();
  const [, navigate] = useLocation();
  return () => {
    if (!isShown.current) return;
    const isFirst = isFirstEntry();
    if ((isPopup || isFirst) && supports('ClosePopup')) send('ClosePopup');
    else if (!isFirst) window.history.back();
    else navigate(touchRoutes.agenda.getLocation(undefined, appearance, source), { replace: true });
  };
}
