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
  // A page without such a listener may be stopped before it is told that it goes.
  onPageEvent('beforeunload', noop);
};

/**
 * Calls the handler whenever the page becomes hidden, with the time and whether the page is going for good. With
 * `once`, only the first change of visibility counts, whichever it is.
 */
export const hidden = (handler: HiddenHandler, once = false): void => {
  if (!watchesUnload) watchUnload();
  const onChange = (event: Event): void => {
    if (pageDocument.visibilityState === 'hidden') handler(event.timeStamp, unloaded);
  };
  onPageEvent('visibilitychange', onChange, { capture: true, once });
};

let firstHiddenTime = pageDocument.visibilityState === 'hidden' ? 0 : Number.POSITIVE_INFINITY;

// Registered before every other listener, so that these already see the new time.
hidden((time) => {
  firstHiddenTime = time;
}, true);

/** When the page was first hidden: measurements after that say nothing about its speed. */
export const firstHidden = (): number => firstHiddenTime;
