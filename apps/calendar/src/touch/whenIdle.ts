/** The first screen has the phone to itself for so long, in ms. */
const START_PAUSE = 1000;

const requestIdle = window.requestIdleCallback ?? ((task: () => void) => setTimeout(task));

/** Runs a task once the first screen is there and the page has nothing better to do. */
export function whenIdle(task: () => void): () => void {
  let isWanted = true;
  const timer = setTimeout(() => requestIdle(() => isWanted && task()), START_PAUSE);
  return () => {
    isWanted = false;
    clearTimeout(timer);
  };
}
