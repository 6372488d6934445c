import { useIsShown } from '../../utils/useIsShown';

/** Closes a form that is done. Whoever has left it already stays where they are. */
export function useCloseForm(onClose?: () => void): () => void {
  const isShown = useIsShown();
  return () => {
    if (isShown.current) onClose?.();
  };
}
