import type { UID } from '@quillon/calendar-api';
import { createRoot, type Root } from 'react-dom/client';
import { MessageError, type MessageErrorProps } from './MessageError';

const CONTAINER_ID = 'error-message';

/** Tells the uid that an event has by now: a save may have given it another. Throws when nobody knows. */
type GetEvent = () => UID;

export function isSameEvent(one: GetEvent | undefined, other: GetEvent | undefined): boolean {
  try {
    return one?.() === other?.();
  } catch {
    return false;
  }
}

/** Shows one toast at a time, outside the component tree: a toast outlives the page on which something failed. */
export class MessageManager {
  private root?: Root;
  private shownId = 0;
  /** The event that the toast is about. */
  private shownEvent?: GetEvent;

  constructor() {
    if (this.errorContainer) return;
    const container = document.createElement('div');
    container.id = CONTAINER_ID;
    document.body.append(container);
  }

  get errorContainer(): HTMLElement | null {
    return document.getElementById(CONTAINER_ID);
  }

  /** Replaces the toast that is there. Each has its full time. */
  show({ onHide, ...request }: MessageErrorProps): void {
    this.shownId += 1;
    const id = this.shownId;
    this.shownEvent = undefined;
    const hide = () => {
      onHide?.();
      // A repeated request may have failed at once, and its toast be there already.
      if (id === this.shownId) this.clear();
    };
    this.getRoot()?.render(<MessageError key={id} {...request} onHide={hide} />);
  }

  /** What `tell` shows is about that event. */
  tellFailure(event: GetEvent, tell: () => void): void {
    const id = this.shownId;
    try {
      tell();
    } finally {
      // Whoever tells may pass the failure on.
      if (id !== this.shownId) this.shownEvent = event;
    }
  }

  /** For a newer attempt: takes away what is shown about the same event or, without one, about no event. */
  hide(event?: GetEvent): void {
    if (isSameEvent(event, this.shownEvent)) this.clear();
  }

  private clear(): void {
    this.root?.render(null);
  }

  private getRoot(): Root | undefined {
    const container = this.errorContainer;
    // A toast that cannot be drawn is not worth another error.
    if (container) this.root ??= createRoot(container, { onUncaughtError: () => {} });
    return this.root;
  }
}

export const messageManager = new MessageManager();
