import { onPageEvent, pageDocument } from './page';
import { safely } from './safely';

let waiting: (() => void)[] = [];
/** Whether the page has become hidden. False for a page loaded in the background, which is yet to be shown. */
let isLeft = false;

const runWaiting = (): void => {
  const runs = waiting;
  waiting = [];
  runs.forEach(safely);
};

onPageEvent(
  'visibilitychange',
  () => {
    isLeft = pageDocument.visibilityState === 'hidden';
    if (isLeft) runWaiting();
  },
  { capture: true },
);

/** Runs a function on the next animation frame, or in a microtask if the page was left and may never render again. */
export const nextFrame = (run: () => void): void => {
  waiting.push(run);
  if (waiting.length > 1) return;
  if (isLeft) queueMicrotask(runWaiting);
  else if (typeof requestAnimationFrame === 'function') requestAnimationFrame(runWaiting);
  else setTimeout(runWaiting);
};
