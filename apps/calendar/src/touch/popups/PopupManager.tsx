import { Popup } from '@quillon/korble';
import { createElement, type RefObject } from 'react';
import type { PopupData, PopupPayload } from '../../hooks/popup/PopupData';
import { usePopup } from '../../hooks/popup/usePopup';
import { popups } from './popups';

interface PopupManagerProps {
  payload: PopupPayload;
  backdrop?: boolean;
  /** The element that receives the popup. */
  container: RefObject<HTMLElement | null>;
}

function drawContent<Type extends keyof PopupData>({ type, data }: PopupPayload<Type>) {
  const Content = popups[type];
  return Content && createElement(Content, { key: type, ...data });
}

/** Draws the popup that a screen has asked for, in the kit's frame. */
export default function PopupManager({ payload, backdrop = true, container }: PopupManagerProps) {
  const { hidePopup } = usePopup();
  const { closeByBackdropClick, onClose } = payload.data;
  const close = () => {
    onClose?.();
    hidePopup();
  };

  return (
    <Popup
      show
      // Without a backdrop there would be nothing to tap.
      backdrop={backdrop || closeByBackdropClick}
      container={container}
      closeByBackdropClick={closeByBackdropClick}
      onHide={closeByBackdropClick ? close : undefined}
    >
      {drawContent(payload)}
    </Popup>
  );
}
