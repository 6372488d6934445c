import { BridgeEventType, subscribe } from '@quillon-core/bridge';
import { touchRoutes } from '../../helpers/routes';
import { toggleSidebar } from '../../hooks/sidebar';
import type { LaunchParams } from '../../utils/urlParams';

/** Opens the agenda or a day when the host app asks for it. */
export function followHostNavigation({ theme, source }: LaunchParams): void {
  subscribe(({ type, payload }) => {
    if (type !== BridgeEventType.OpenAgendaView && type !== BridgeEventType.OpenDayView) return;
    // The payload is a timestamp in ms, which some hosts send as a string, or a date string.
    const date = new Date(Number(payload) || String(payload || ''));
    if (Number.isNaN(date.getTime())) return;
    const location =
      type === BridgeEventType.OpenDayView
        ? touchRoutes.dayEvents.getLocation(date, theme, source)
        : touchRoutes.agenda.getLocation(date.getTime(), theme, source);
    // Otherwise, the page would open behind the sidebar.
    toggleSidebar(false);
    window.history.pushState({}, '', location);
  });
}
