import { noop } from './noop';
import { onPageEvent } from './page';

/** "scroll" is none of them: pages scroll by themselves, and a person's scroll begins with one of these. */
const INPUT_EVENTS = ['keydown', 'mousedown', 'mousewheel', 'touchstart', 'pointerdown'];

let signal: Promise<Event> | undefined;

const watchInput = (): Promise<Event> =>
  new Promise((resolve) => {
    for (const type of INPUT_EVENTS) onPageEvent(type, resolve, { once: true, passive: true, capture: true });
  });

/** Calls back after the first input of the page, also when that is over already. */
export const firstInput = (callback: (event: Event) => void): void => {
  signal ??= watchInput();
  signal.then(callback).catch(noop);
};
