import { disconnect, observe } from '../platform/observe';

/** A task may last this long before it is felt. */
const UNNOTICED = 50;

/** How long the page could not answer after its first content: the sum, and the end of the last such time. */
export const blocking = { total: 0, lastEnd: 0 };

let observer: PerformanceObserver | undefined;
let isOver = false;

/** Sums up until `stopLongTasks`, which may come before the first content. */
export const watchLongTasks = (contentPainted: number): void => {
  if (isOver) return;
  observer = observe('longtask', ({ name, startTime, duration }) => {
    if (name !== 'self' || startTime <= contentPainted) return;
    blocking.total += duration - UNNOTICED;
    blocking.lastEnd = startTime + duration;
  });
};

export const stopLongTasks = (): void => {
  isOver = true;
  disconnect(observer);
};
