import { useLocation } from 'wouter';
import { touchRoutes } from '../../helpers/routes';
import { useAppConfiguration } from '../../services/appConfiguration';
import { isWebview } from '../../utils/source';
import { useIsShown } from '../../utils/useIsShown';

/** Leads from the tutorial to the agenda. Whoever has left it already stays where they are. */
export function useOpenStartPage(): () => void {
  const { source } = useAppConfiguration();
  const [, navigate] = useLocation();
  const isShown = useIsShown();
  return () => {
    // A plain page that took itself for a web view would wait for a host.
    if (isShown.current)
      navigate(touchRoutes.root.getLocation(undefined, isWebview(source) ? undefined : source));
  };
}
