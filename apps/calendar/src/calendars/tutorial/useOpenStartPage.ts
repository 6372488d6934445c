import { useLocation } from 'wouter';
import { touchRoutes } from '../../helpers/routes';
import { useAppConfiguration } from '../../services/appConfiguration';
import { isWebview } from '../../utils/source';

/** Leads to the agenda. */
export function useOpenStartPage(): () => void {
  const { source } = useAppConfiguration();
  const [, navigate] = useLocation();
  // A plain page that took itself for a web view would wait for a host.
  return () => navigate(touchRoutes.root.getLocation(undefined, isWebview(source) ? undefined : source));
}
