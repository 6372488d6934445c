import { ignoreDoubleTap } from '../../utils/ignoreDoubleTap';
import { useIsShown } from '../../utils/useIsShown';

/** Returns a function that closes a finished form. It does nothing if the user has already left the form. */
export function useCloseForm(onClose?: () => void): () => void {
  const isShown = useIsShown();
  return () => {
    if (!isShown.current) return;
    ignoreDoubleTap();
    onClose?.();
  };
}
