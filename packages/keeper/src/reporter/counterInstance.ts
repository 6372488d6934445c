import type { Params } from '@quillon/vantrel';

/** The part of the counter client that the keeper uses. */
export interface CounterInstance {
  send: (name: string, params?: Params) => void;
  sendImmediately: (name: string, params?: Params) => void;
  getConfig?: () => { defaultParams?: Params };
}

const MODULE_NAMES = ['@quillon/vantrel', 'dravo-vantrel'];

let currentInstance: CounterInstance | undefined;

const isInstance = (value: unknown): value is CounterInstance =>
  (typeof value === 'object' || typeof value === 'function') &&
  typeof (value as CounterInstance | null)?.send === 'function';

/** Loads the counter client with the global `require` that some pages provide. */
const loadInstance = (): CounterInstance | undefined => {
  const { require } = globalThis as { require?: unknown };
  if (typeof require !== 'function') return undefined;
  for (const name of MODULE_NAMES) {
    try {
      const module: unknown = require(name);
      if (isInstance(module)) return module;
    } catch {
      // The page doesn't have this module.
    }
  }
  return undefined;
};

export const setVantrel = (instance: CounterInstance | undefined): void => {
  currentInstance = instance ?? currentInstance;
};

/** Returns the counter client passed to `setVantrel`. If there is none, looks for one in the page and keeps it. */
export const getVantrel = (): CounterInstance | undefined => {
  if (currentInstance) return currentInstance;
  const { vantrel } = globalThis as { vantrel?: unknown };
  currentInstance = isInstance(vantrel) ? vantrel : loadInstance();
  return currentInstance;
};
