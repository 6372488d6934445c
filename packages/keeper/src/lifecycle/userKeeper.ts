import { noop } from '../platform/noop';
import { create } from '../timing/create';
import { system } from '../timing/system';
import type { GroupOperations, KeeperMeta } from '../timing/types';

type UserTiming = [name: string, kind: number, time: number, meta?: KeeperMeta];
type Timers = Pick<GroupOperations, 'time' | 'timeEnd'>;

const START = 0;

/** The page's global `userKeeper`: a list of the timings before the keeper started, with the methods that fill it. */
type PageTimers = UserTiming[] & Timers;

const getPageTimers = (): PageTimers | undefined => (globalThis as { userKeeper?: PageTimers }).userKeeper;

/** Takes over the page's timers. Past and future timings are reported as metrics named "ut-…". */
export const initUserKeeper = (): void => {
  const page = getPageTimers();
  if (!page) return;
  const { time, timeEnd } = create({ prefix: 'ut-', addons: system.addons });
  const queue = Array.isArray(page) ? page.splice(0) : [];
  Object.assign(page, { time, timeEnd });
  for (const [name, kind, at, meta] of queue) {
    if (kind === START) time(name, at, 'ms');
    else timeEnd(name, at, meta);
  }
};

const isThenable = (value: unknown): value is PromiseLike<unknown> =>
  typeof (value as PromiseLike<unknown> | null | undefined)?.then === 'function';

/** Times an operation, if asynchronous until it settles, and returns its result. */
const measureUserTimingGroup = <Result>(label: string, run: () => Result, meta?: KeeperMeta): Result => {
  const timers: Partial<Timers> = getPageTimers() ?? {};
  timers.time?.(label);
  const end = (): void => timers.timeEnd?.(label, meta);
  let result: Result;
  try {
    result = run();
  } catch (error) {
    end();
    throw error;
  }
  if (isThenable(result)) result.then(end, end);
  else end();
  return result;
};

/** Delegates to the timers that the page has at the time of the call. Without them, nothing is timed. */
export const userKeeper = {
  get time(): Timers['time'] | typeof noop {
    return getPageTimers()?.time ?? noop;
  },
  get timeEnd(): Timers['timeEnd'] | typeof noop {
    return getPageTimers()?.timeEnd ?? noop;
  },
  group: measureUserTimingGroup,
};
