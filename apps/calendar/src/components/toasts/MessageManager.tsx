import type { UID } from '@quillon/calendar-api';
import { createRoot, type Root } from 'react-dom/client';
import { MessageError, type MessageErrorProps } from './MessageError';

const CONTAINER_ID = 'error-message';

/** Returns the event's current uid, which a save may have changed. Throws if the uid is unknown. */
type GetEventUid = () => UID;

export function isSameEvent(one: GetEventUid | undefined, other: GetEventUid | undefined): boolean {
  try {
    return one?.() === other?.();
  } catch {
    return false;
  }
}

/** Shows one toast at a time. Renders outside the app's component tree, so that a toast survives navigation. */
export class MessageManager {
  private root?: Root;
  private shownId = 0;
  /** The event that the toast is about. */
  private shownEvent?: GetEventUid;

  constructor() {
    if (this.errorContainer) return;
    const container = document.createElement('div');
    container.id = CONTAINER_ID;
    document.body.append(container);
  }

  get errorContainer(): HTMLElement | null {
    return document.getElementById(CONTAINER_ID);
  }

  /** Replaces the current toast. Each toast is shown for its full duration. */
  show({ onHide, ...request }: MessageErrorProps): void {
    this.shownId += 1;
    const id = this.shownId;
    this.shownEvent = undefined;
    const hide = () => {
      onHide?.();
      // A retry that has failed at once has already shown a new toast.
      if (id === this.shownId) this.clear();
    };
    this.getRoot()?.render(<MessageError key={id} {...request} onHide={hide} />);
  }

  /** Calls `showToast` and links the toast that it shows to `event`, so that `hide` can find it. */
  showForEvent(event: GetEventUid, showToast: () => void): void {
    const id = this.shownId;
    try {
      showToast();
    } finally {
      // Also if `showToast` rethrows the error after showing it.
      if (id !== this.shownId) this.shownEvent = event;
    }
  }

  /** Hides the toast about `event` or, without `event`, a toast about no event. Called before each new attempt. */
  hide(event?: GetEventUid): void {
    if (isSameEvent(event, this.shownEvent)) this.clear();
  }

  private clear(): void {
    this.root?.render(null);
  }

  private getRoot(): Root | undefined {
    const container = this.errorContainer;
    // Ignores render errors, because a broken toast isn't worth another error.
    if (container) this.root ??= createRoot(container, { onUncaughtError: () => {} });
    return this.root;
  }
}

export const messageManager = new MessageManager();
