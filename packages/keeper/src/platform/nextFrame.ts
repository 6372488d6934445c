import { onPageEvent, pageDocument } from './page';
import { safely } from './safely';

let pendingCallbacks: (() => void)[] = [];
/** Whether the page has become hidden. False for a page loaded in the background, which is yet to be shown. */
let hasBecomeHidden = false;

const runPendingCallbacks = (): void => {
  const runs = pendingCallbacks;
  pendingCallbacks = [];
  runs.forEach(safely);
};

onPageEvent(
  'visibilitychange',
  () => {
    hasBecomeHidden = pageDocument.visibilityState === 'hidden';
    if (hasBecomeHidden) runPendingCallbacks();
  },
  { capture: true },
);

/** Runs a function on the next animation frame, or in a microtask if the page was left and may never render again. */
export const nextFrame = (run: () => void): void => {
  pendingCallbacks.push(run);
  if (pendingCallbacks.length > 1) return;
  if (hasBecomeHidden) queueMicrotask(runPendingCallbacks);
  else if (typeof requestAnimationFrame === 'function') requestAnimationFrame(runPendingCallbacks);
  else setTimeout(runPendingCallbacks);
};
