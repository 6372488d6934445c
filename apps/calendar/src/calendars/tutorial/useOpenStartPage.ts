import { useLocation } from 'wouter';
import { touchRoutes } from '../../helpers/routes';
import { useAppConfiguration } from '../../services/appConfiguration';
import { isWebview } from '../../utils/source';
import { useCloseForm } from '../save/useCloseForm';

/** Returns a function that opens the agenda after the tutorial. It does nothing if the user has already left. */
export function useOpenStartPage(): () => void {
  const { source } = useAppConfiguration();
  const [, navigate] = useLocation();
  return useCloseForm(() => {
    // Outside a web view, the default source would make the page wait for a host.
    navigate(touchRoutes.root.getLocation(undefined, isWebview(source) ? undefined : source));
  });
}
