import { type RefObject, useEffect, useMemo, useReducer, useRef } from 'react';
import { handleEvent } from '../assets/handleEvent';
import { lockScroll } from './lockScroll';
import { type ModalManager, sharedManager } from './ModalManager';
import { getModalContainer, type ModalContainer } from './modalContainer';

export interface ModalOptions {
  show?: boolean;
  /** Called each time the modal opens. */
  onShow?: () => void;
  /** Called when the user wants to close the modal. It stays open until the caller changes `show`. */
  onHide?: () => void;
  /** The element to render the modal into, by default the body. It can't be scrolled while the modal is open. */
  container?: ModalContainer;
  containerClassName?: string;
  /** Calls `onHide` on Escape. True by default. */
  closeByEsc?: boolean;
  /** Called before `onHide`, which is skipped if this handler prevents the event's default. */
  onEscapeKeyDown?: (event: KeyboardEvent) => void;
  /** Moves the focus into the dialog on opening. True by default. */
  autoFocus?: boolean;
  /** Keeps the focus in the dialog. */
  enforceFocus?: boolean;
  /** Returns the focus to the previous element on closing. True by default. */
  restoreFocus?: boolean;
  /** The stack of modals to add this one to. By default all modals in the page share one. */
  manager?: ModalManager;
}

interface Modal {
  /** The element to render the modal into; null while there is nothing to render. */
  container: HTMLElement | null;
  /** Ref for the element that takes the focus. If it is unset, the modal doesn't take the focus. */
  dialog: RefObject<HTMLDivElement | null>;
}

/** Handles the scroll lock, Escape and the focus of a modal. The caller renders it. */
export function useModal(options: ModalOptions): Modal {
  const { show, manager = sharedManager } = options;
  const dialog = useRef<HTMLDivElement>(null);
  const latest = useRef(options);
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  // Read during render, because a field with `autoFocus` in the modal takes the focus before any effect runs.
  const opener = useMemo(() => (show ? document.activeElement : null), [show]);
  const container = show ? getModalContainer(options.container) : null;

  useEffect(() => {
    latest.current = options;
    // A container that is mounted in the same render as the modal exists only now.
    if (show && !container && getModalContainer(options.container)) rerender();
  });

  useEffect(() => {
    if (!container) return;
    const focusDialog = () => {
      if (!dialog.current?.contains(document.activeElement)) dialog.current?.focus();
    };
    const close = manager.open({
      onEscape: (event) => {
        const { closeByEsc = true, onEscapeKeyDown, onHide } = latest.current;
        if (!closeByEsc) return;
        handleEvent(onEscapeKeyDown, event);
        if (!event.defaultPrevented) handleEvent(onHide);
      },
      onFocusMoved: () => {
        if (latest.current.enforceFocus && document.hasFocus()) focusDialog();
      },
    });
    const unlockScroll = lockScroll(container, latest.current.containerClassName);
    handleEvent(latest.current.onShow);
    if (latest.current.autoFocus !== false) focusDialog();

    return () => {
      close();
      unlockScroll();
      if (latest.current.restoreFocus !== false && opener instanceof HTMLElement) opener.focus();
    };
  }, [container, manager, opener]);

  return { container, dialog };
}
