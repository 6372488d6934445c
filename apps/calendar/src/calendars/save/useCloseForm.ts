import { useIsMounted } from '../../utils/useIsMounted';

/** Closes a form that is done. Whoever has left it already stays where they are. */
export function useCloseForm(onClose?: () => void): () => void {
  const isMounted = useIsMounted();
  return () => {
    if (isMounted.current) onClose?.();
  };
}
