import { usePopup } from '../../hooks/popup/usePopup';

/** Returns a function that calls `onClose` and then hides the popup. */
export function useClosePopup(onClose?: () => void): () => void {
  const { hidePopup } = usePopup();
  return () => {
    onClose?.();
    hidePopup();
  };
}
