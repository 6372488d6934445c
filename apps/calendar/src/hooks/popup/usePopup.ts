import { createContext, createRef, type RefObject, useContext } from 'react';
import type { PopupPayload } from './PopupData';

interface PopupContextValue {
  isVisible: boolean;
  /** Shows a popup in the place of the one that is open. */
  showPopup: (payload: PopupPayload) => void;
  hidePopup: () => void;
  /** The element that holds the popups: what they open themselves belongs there too. */
  popupRootRef: RefObject<HTMLDivElement | null>;
}

export const PopupContext = createContext<PopupContextValue>({
  isVisible: false,
  showPopup: () => {},
  hidePopup: () => {},
  popupRootRef: createRef(),
});

/** Opens and closes the client's popups, of which there is one at a time. */
export const usePopup = () => useContext(PopupContext);
