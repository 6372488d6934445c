import { type RefObject, useEffect, useMemo, useReducer, useRef } from 'react';
import { handleEvent } from '../assets/handleEvent';
import { lockScroll } from './lockScroll';
import { type ModalManager, sharedManager } from './ModalManager';
import { getModalContainer, type ModalContainer } from './modalContainer';

export interface ModalOptions {
  show?: boolean;
  /** Called each time the modal opens. */
  onShow?: () => void;
  /** Called when the user asks to close it; only the owner closes it, through `show`. */
  onHide?: () => void;
  /** The element that receives the modal and stops scrolling meanwhile. The body when absent. */
  container?: ModalContainer;
  containerClassName?: string;
  /** Escape asks to close. On unless it is false. */
  closeByEsc?: boolean;
  /** Called before `onHide`, which does not follow when the event's default is prevented. */
  onEscapeKeyDown?: (event: KeyboardEvent) => void;
  /** Moves the focus into the dialog on opening. On unless it is false. */
  autoFocus?: boolean;
  /** Keeps the focus in the dialog. */
  enforceFocus?: boolean;
  /** Gives the focus back on closing. On unless it is false. */
  restoreFocus?: boolean;
  /** The stack that the modal joins; one for the whole page when absent. */
  manager?: ModalManager;
}

interface Modal {
  /** Where to draw the modal; null while there is nothing to draw. */
  container: HTMLElement | null;
  /** For the element that takes the focus. Modals that leave it unset do without the focus. */
  dialog: RefObject<HTMLDivElement | null>;
}

/** Opens and closes a modal: scroll lock, Escape, and the focus in and back. What is seen is the caller's. */
export function useModal(options: ModalOptions): Modal {
  const { show, manager = sharedManager } = options;
  const dialog = useRef<HTMLDivElement>(null);
  const latest = useRef(options);
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  // Read while drawing: a field with `autoFocus` in the modal has the focus before any effect runs.
  const opener = useMemo(() => (show ? document.activeElement : null), [show]);
  const container = show ? getModalContainer(options.container) : null;

  useEffect(() => {
    latest.current = options;
    // An element that is drawn together with the modal exists only now.
    if (show && !container && getModalContainer(options.container)) drawAgain();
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
