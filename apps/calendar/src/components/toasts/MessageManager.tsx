import { createRoot, type Root } from 'react-dom/client';
import { MessageError, type MessageErrorProps } from './MessageError';

const CONTAINER_ID = 'error-message';

/** Shows one toast at a time, outside the component tree: a toast outlives the page on which something failed. */
export class MessageManager {
  private root?: Root;
  private shownId = 0;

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
    const hide = () => {
      onHide?.();
      // A repeated request may have failed at once, and its toast be there already.
      if (id === this.shownId) this.hide();
    };
    this.getRoot()?.render(<MessageError key={id} {...request} onHide={hide} />);
  }

  hide(): void {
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
