import { popupFeatures } from './placement';

export const POPUP_NAME = 'o2_quillon_popup_login';
const POLL_INTERVAL = 100;

const openWindow = (address: string, name: string): Window | null => {
  try {
    return window.open(address, name, popupFeatures());
  } catch {
    return null;
  }
};

/** Opens the login page in a new window and polls until it is closed. If it can't be opened, it counts as closed. */
export class LoginPopup {
  readonly window: Window | null;
  private readonly poll: ReturnType<typeof setInterval>;

  constructor(address: string, onClosed: () => void) {
    this.window = openWindow(address, POPUP_NAME) ?? openWindow(address, '_blank');
    this.poll = setInterval(() => {
      if (this.isOpen()) return;
      this.stopWatching();
      onClosed();
    }, POLL_INTERVAL);
  }

  stopWatching(): void {
    clearInterval(this.poll);
  }

  close(): void {
    this.stopWatching();
    try {
      this.window?.close();
    } catch {
      // The window is already gone.
    }
  }

  private isOpen(): boolean {
    try {
      return Boolean(this.window?.top) && !this.window?.closed;
    } catch {
      return false;
    }
  }
}
