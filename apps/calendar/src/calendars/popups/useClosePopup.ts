import { usePopup } from '../../hooks/popup/usePopup';

/** Hides the popup once whoever has opened it knows. */
export function useClosePopup(onClose?: () => void): () => void {
  const { hidePopup } = usePopup();
  return () => {
    onClose?.();
    hidePopup();
  };
}
