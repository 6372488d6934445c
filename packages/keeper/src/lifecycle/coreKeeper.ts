/** The keeper object that scripts of some pages provide. */
export interface CoreKeeper {
  appReady: (error?: unknown) => void;
  api: (request: unknown, extra: unknown) => void;
}

export const getCoreKeeper = (): CoreKeeper | undefined =>
  (globalThis as { coreKeeper?: CoreKeeper }).coreKeeper;

export const coreKeeperAppReady = (error?: unknown): void => getCoreKeeper()?.appReady(error);
