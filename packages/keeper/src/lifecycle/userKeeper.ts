import { noop } from '../platform/noop';
import { create } from '../timing/create';
import { system } from '../timing/system';
import type { GroupOperations, KeeperMeta } from '../timing/types';

type UserTiming = [name: string, kind: number, time: number, meta?: KeeperMeta];
type Timers = Pick<GroupOperations, 'time' | 'timeEnd'>;

const START = 0;

/** The page's own timers: a list of what was timed before the keeper started, with the operations that fill it. */
type PageTimers = UserTiming[] & Timers;

const getPageTimers = (): PageTimers | undefined => (globalThis as { userKeeper?: PageTimers }).userKeeper;

/** Takes over the timers of the page: those so far and those to come become metrics named "ut-…". */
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

/** Times an operation, an asynchronous one until it settles, and answers its result. */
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

/** The page's timers, whoever provides them by now; without any, timing does nothing. */
export const userKeeper = {
  get time(): Timers['time'] | typeof noop {
    return getPageTimers()?.time ?? noop;
  },
  get timeEnd(): Timers['timeEnd'] | typeof noop {
    return getPageTimers()?.timeEnd ?? noop;
  },
  group: measureUserTimingGroup,
};
