import { noop } from './noop';
import { onPageEvent, pageDocument } from './page';

type HiddenHandler = (time: number, unloaded: boolean) => void;

let watchesUnload = false;
let unloaded = false;

const watchUnload = (): void => {
  watchesUnload = true;
  onPageEvent('pagehide', (event) => {
    unloaded = !(event as PageTransitionEvent).persisted;
  });
  // Without this listener, a browser may terminate the page before notifying it.
  onPageEvent('beforeunload', noop);
};

/**
 * Calls the handler whenever the page becomes hidden, with the time and whether the page is being unloaded. With
 * `once`, only handles the first change of visibility, even if it makes the page visible.
 */
export const hidden = (handler: HiddenHandler, once = false): void => {
  if (!watchesUnload) watchUnload();
  const onChange = (event: Event): void => {
    if (pageDocument.visibilityState === 'hidden') handler(event.timeStamp, unloaded);
  };
  onPageEvent('visibilitychange', onChange, { capture: true, once });
};

let firstHiddenTime = pageDocument.visibilityState === 'hidden' ? 0 : Number.POSITIVE_INFINITY;

// Must be registered before all other listeners, so that they already see the new time.
hidden((time) => {
  firstHiddenTime = time;
}, true);

/** When the page was first hidden: measurements after that say nothing about its speed. */
export const firstHidden = (): number => firstHiddenTime;
