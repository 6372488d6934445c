import { ApolloProvider } from '@apollo/client/react';
import { Popup } from '@quillon/korble';
import { createElement, type ReactNode, type RefObject } from 'react';
import type { PopupData, PopupPayload } from '../../hooks/popup/PopupData';
import { usePopup } from '../../hooks/popup/usePopup';
import { useCommonServices } from '../../services/container';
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

/** Popups lie outside the page's own provider, and the forms of calendars load and save by themselves. */
function ClientProvider({ children }: { children: ReactNode }) {
  const client = useCommonServices().commonServices?.client;
  return client ? <ApolloProvider client={client}>{children}</ApolloProvider> : children;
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
      backdrop={backdrop || Boolean(closeByBackdropClick)}
      container={container}
      closeByBackdropClick={closeByBackdropClick}
      onHide={closeByBackdropClick ? close : undefined}
    >
      <ClientProvider>{drawContent(payload)}</ClientProvider>
    </Popup>
  );
}
