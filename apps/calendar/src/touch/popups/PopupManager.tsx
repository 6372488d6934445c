import { Popup } from '@quillon/korble';
import { type ComponentType, createElement, type RefObject } from 'react';
import { type PopupPayload, usePopup } from '../../hooks/popup/usePopup';
import { popups } from './popups';

interface PopupManagerProps {
  payload: PopupPayload;
  backdrop?: boolean;
  /** The element that receives the popup. */
  container: RefObject<HTMLElement | null>;
}

/** What the data of any popup may say about its frame. */
interface FrameData {
  /** A tap on the backdrop closes the popup. */
  closeByBackdropClick?: boolean;
  onClose?: () => void;
}

/** Draws the popup that a screen has asked for, in the kit's frame. */
export default function PopupManager({ payload, backdrop = true, container }: PopupManagerProps) {
  const { hidePopup } = usePopup();
  const { closeByBackdropClick, onClose }: FrameData = payload.data;
  const closeByBackdrop = () => {
    onClose?.();
    hidePopup();
  };

  // Whoever opens a popup and whoever draws it agree on its data by its kind.
  const Content = popups[payload.type] as ComponentType<object> | undefined;
  return (
    <Popup
      show
      backdrop={backdrop}
      container={container}
      onBackdropClick={closeByBackdropClick ? closeByBackdrop : undefined}
    >
      {Content && createElement(Content, payload.data)}
    </Popup>
  );
}
