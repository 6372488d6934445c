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
  /** The element that the popup is rendered into. */
  container: RefObject<HTMLElement | null>;
}

function renderContent<Type extends keyof PopupData>({ type, data }: PopupPayload<Type>) {
  const Content = popups[type];
  return Content && createElement(Content, { key: type, ...data });
}

/** Provides the GraphQL client to calendar forms in popups, which are rendered outside the page's provider. */
function ClientProvider({ children }: { children: ReactNode }) {
  const client = useCommonServices().commonServices?.client;
  return client ? <ApolloProvider client={client}>{children}</ApolloProvider> : children;
}

/** Renders the requested popup inside the UI kit's `Popup`. */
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
      // Without a backdrop, there would be nothing to tap to close the popup.
      backdrop={backdrop || Boolean(closeByBackdropClick)}
      container={container}
      closeByBackdropClick={closeByBackdropClick}
      onHide={closeByBackdropClick ? close : undefined}
    >
      <ClientProvider>{renderContent(payload)}</ClientProvider>
    </Popup>
  );
}
