import type { Params } from '@quillon/vantrel';

/** What the keeper needs of the counter client. */
export interface CounterInstance {
  send: (name: string, params?: Params) => void;
  sendImmediately: (name: string, params?: Params) => void;
  getConfig?: () => { defaultParams?: Params };
}

const MODULE_NAMES = ['@quillon/vantrel', 'dravo-vantrel'];

let chosen: CounterInstance | undefined;

const isInstance = (value: unknown): value is CounterInstance =>
  (typeof value === 'object' || typeof value === 'function') &&
  typeof (value as CounterInstance | null)?.send === 'function';

/** Asks the module loader that some pages offer. */
const loadInstance = (): CounterInstance | undefined => {
  const { require } = globalThis as { require?: unknown };
  if (typeof require !== 'function') return undefined;
  for (const name of MODULE_NAMES) {
    try {
      const module: unknown = require(name);
      if (isInstance(module)) return module;
    } catch {
      // The loader does not know the module.
    }
  }
  return undefined;
};

export const setVantrel = (instance: CounterInstance | undefined): void => {
  chosen = instance ?? chosen;
};

/** The counter client: the one chosen, else what the page offers, which is then kept. */
export const getVantrel = (): CounterInstance | undefined => {
  if (chosen) return chosen;
  const { vantrel } = globalThis as { vantrel?: unknown };
  chosen = isInstance(vantrel) ? vantrel : loadInstance();
  return chosen;
};
