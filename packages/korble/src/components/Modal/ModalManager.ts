/** The callbacks of an open modal. */
export interface OpenModal {
  onEscape: (event: KeyboardEvent) => void;
  /** Called when the focus has moved, once it has settled. */
  onFocusMoved: () => void;
}

/** A stack of open modals. Only the topmost one is notified of Escape and focus changes. */
export class ModalManager {
  private readonly stack: OpenModal[] = [];

  /** Adds a modal on top. Returns the function that removes it. */
  open(modal: OpenModal): () => void {
    if (this.stack.length === 0) this.listen();
    this.stack.push(modal);
    return () => {
      this.stack.splice(this.stack.indexOf(modal), 1);
      if (this.stack.length === 0) this.stopListening();
    };
  }

  private listen(): void {
    document.addEventListener('keydown', this.onKeyDown);
    document.addEventListener('focusin', this.onFocusChange);
    document.addEventListener('focusout', this.onFocusChange);
  }

  private stopListening(): void {
    document.removeEventListener('keydown', this.onKeyDown);
    document.removeEventListener('focusin', this.onFocusChange);
    document.removeEventListener('focusout', this.onFocusChange);
  }

  private readonly onKeyDown = (event: KeyboardEvent) => {
    // Not `key`: only `keyCode` has another value while Escape just cancels an IME composition.
    if (event.keyCode === 27) this.stack.at(-1)?.onEscape(event);
  };

  private readonly onFocusChange = () => {
    setTimeout(() => this.stack.at(-1)?.onFocusMoved());
  };
}

/** The default manager of all modals that have no `manager` of their own. */
export const sharedManager = new ModalManager();
