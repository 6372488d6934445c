import { noop } from './noop';
import { onPageEvent } from './page';

/** Excludes "scroll": pages also scroll by themselves, and scrolling by the user starts with one of these events. */
const INPUT_EVENTS = ['keydown', 'mousedown', 'mousewheel', 'touchstart', 'pointerdown'];

let signal: Promise<Event> | undefined;

const watchInput = (): Promise<Event> =>
  new Promise((resolve) => {
    for (const type of INPUT_EVENTS) onPageEvent(type, resolve, { once: true, passive: true, capture: true });
  });

/** Calls back after the page's first input, or right away if an earlier call has already detected it. */
export const firstInput = (callback: (event: Event) => void): void => {
  signal ??= watchInput();
  signal.then(callback).catch(noop);
};
