import { BridgeEventType } from '@quillon-core/bridge';

/** Brings what is on screen up to date, as when the host asks for it. */
export const refresh = (): void => window.ExternalRouter?.[BridgeEventType.Poll]?.();

export const refreshWhenOnline = (): void => window.addEventListener('online', refresh);
