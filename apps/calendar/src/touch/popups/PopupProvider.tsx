import { type ReactNode, Suspense, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { lazyComponent } from '../../components/lazyComponent';
import type { PopupPayload } from '../../hooks/popup/PopupData';
import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { PopupContext } from '../../hooks/popup/usePopup';
import { whenIdle } from '../whenIdle';

interface PopupProviderProps {
  children: ReactNode;
  /** Whether the page behind a popup is dimmed. */
  backdrop?: boolean;
  /** Called before a popup is hidden. */
  handleDestroy?: () => void;
}

/** Contains all popups that don't load their own code. Preloaded after the first screen, so that they work offline. */
const PopupManager = lazyComponent(() => import('./PopupManager'));

const hidden: PopupPayload = { type: PopupTypes.HIDE, data: {} };

/** Renders the open popup; there is only one at a time. Popups get the contexts above this provider, not the page's. */
export function PopupProvider({ children, backdrop, handleDestroy }: PopupProviderProps) {
  const [payload, showPopup] = useState<PopupPayload>(hidden);
  const popupRootRef = useRef<HTMLDivElement>(null);
  useEffect(() => whenIdle(PopupManager.preload), []);
  const hidePopup = useCallback(() => {
    handleDestroy?.();
    showPopup(hidden);
  }, [handleDestroy]);

  const isVisible = payload.type !== PopupTypes.HIDE;
  const value = useMemo(() => ({ isVisible, showPopup, hidePopup, popupRootRef }), [isVisible, hidePopup]);

  return (
    <PopupContext value={value}>
      {children}
      <div ref={popupRootRef} role="presentation" onClick={(event) => event.stopPropagation()}>
        {isVisible && (
          <Suspense>
            <PopupManager payload={payload} backdrop={backdrop} container={popupRootRef} />
          </Suspense>
        )}
      </div>
    </PopupContext>
  );
}
