import { onPageEvent, pageDocument } from './page';
import { safely } from './safely';

let waiting: (() => void)[] = [];
/** The page has just been left. One that was loaded in the background is not: it is yet to be seen. */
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

/** Runs a function on the next animation frame; at once on a page that was left, which may never draw another. */
export const nextFrame = (run: () => void): void => {
  waiting.push(run);
  if (waiting.length > 1) return;
  if (isLeft) queueMicrotask(runWaiting);
  else if (typeof requestAnimationFrame === 'function') requestAnimationFrame(runWaiting);
  else setTimeout(runWaiting);
};
