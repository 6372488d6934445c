/** Time reserved for rendering the first screen, in ms. */
const START_PAUSE = 1000;

const requestIdle = window.requestIdleCallback ?? ((task: () => void) => setTimeout(task));

/**
 * Runs a task after a pause, once the browser is idle. If that takes longer than another pause, the task runs anyway:
 * after a touch, Chromium may not report idle time for many seconds. The default pause covers the first screen.
 */
export function whenIdle(task: () => void, pause = START_PAUSE): () => void {
  let isPending = true;
  const timer = setTimeout(() => requestIdle(() => isPending && task(), { timeout: pause }), pause);
  return () => {
    isPending = false;
    clearTimeout(timer);
  };
}
