import { createContext, createRef, type RefObject, useContext } from 'react';
import type { PopupPayload } from './PopupData';

interface PopupContextValue {
  isVisible: boolean;
  /** Shows a popup, and replaces the one that is open. */
  showPopup: (payload: PopupPayload) => void;
  hidePopup: () => void;
  /** The container of the popups, and of the overlays that they open. */
  popupRootRef: RefObject<HTMLDivElement | null>;
}

export const PopupContext = createContext<PopupContextValue>({
  isVisible: false,
  showPopup: () => {},
  hidePopup: () => {},
  popupRootRef: createRef(),
});

/** Opens and closes popups. Only one can be open at a time. */
export const usePopup = () => useContext(PopupContext);
