/** The first screen has the phone to itself for so long, in ms. */
const START_PAUSE = 1000;

const requestIdle = window.requestIdleCallback ?? ((task: () => void) => setTimeout(task));

/**
 * Runs a task after a pause, by default as long as the first screen needs, once the page has nothing better to do. It waits
 * for that as long again at most: after a touch, Chromium may call no page idle for many seconds, however still it is.
 */
export function whenIdle(task: () => void, pause = START_PAUSE): () => void {
  let isWanted = true;
  const timer = setTimeout(() => requestIdle(() => isWanted && task(), { timeout: pause }), pause);
  return () => {
    isWanted = false;
    clearTimeout(timer);
  };
}
