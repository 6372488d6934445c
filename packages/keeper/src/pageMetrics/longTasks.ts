import { disconnect, observe } from '../platform/observe';

/** In ms. Only the part of a task beyond this counts as blocking. */
const BLOCKING_THRESHOLD = 50;

/** Time for which long tasks blocked the page after the first contentful paint, and when the last one ended. */
export const blocking = { total: 0, lastEnd: 0 };

let observer: PerformanceObserver | undefined;
let isOver = false;

/** Sums up long tasks until `stopLongTasks` is called, which may happen before the first contentful paint. */
export const watchLongTasks = (contentPainted: number): void => {
  if (isOver) return;
  observer = observe('longtask', ({ name, startTime, duration }) => {
    if (name !== 'self' || startTime <= contentPainted) return;
    blocking.total += duration - BLOCKING_THRESHOLD;
    blocking.lastEnd = startTime + duration;
  });
};

export const stopLongTasks = (): void => {
  isOver = true;
  disconnect(observer);
};
