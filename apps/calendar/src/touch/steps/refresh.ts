import { BridgeEventType } from '@quillon-core/bridge';

/** Reloads the data on screen, as if the host had requested it. */
export const refresh = (): void => window.ExternalRouter?.[BridgeEventType.Poll]?.();

export const refreshWhenOnline = (): void => window.addEventListener('online', refresh);
