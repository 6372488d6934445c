/** What the manager asks of an open modal. */
export interface OpenModal {
  onEscape: (event: KeyboardEvent) => void;
  /** Called when the focus has moved, once it has settled. */
  onFocusMoved: () => void;
}

/** A stack of open modals. Keys and focus are the concern of the topmost one only. */
export class ModalManager {
  private readonly stack: OpenModal[] = [];

  /** Puts a modal on top. The returned function takes it out again. */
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
    // Unlike the key's name, the code is another one while Escape only ends the input of a composed character.
    if (event.keyCode === 27) this.stack.at(-1)?.onEscape(event);
  };

  private readonly onFocusChange = () => {
    setTimeout(() => this.stack.at(-1)?.onFocusMoved());
  };
}

/** The stack of all modals that are opened without one of their own. */
export const sharedManager = new ModalManager();
