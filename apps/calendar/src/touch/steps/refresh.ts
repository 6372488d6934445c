import { BridgeEventType } from '@quillon-core/bridge';
import { isToday } from 'date-fns';

/** Brings what is on screen up to date, as when the host asks for it. */
export const refresh = (): void => window.ExternalRouter?.[BridgeEventType.Poll]?.();

export const refreshWhenOnline = (): void => window.addEventListener('online', refresh);

/** Coming back to the page on another day shows that day: outside a host app nobody else asks for it. */
export function refreshOnNewDay(): void {
  let day = new Date();
  document.addEventListener('visibilitychange', () => {
    if (document.hidden || isToday(day)) return;
    day = new Date();
    refresh();
  });
}
