/*
 * Calls the host's entry points on `window.ExternalRouter` and reads the resulting addresses from
 * a mocked `pushState`, which keeps the test page where it is.
 */
import { BridgeEventType, legacyInitialize } from '@quillon-core/bridge';
import { expect, test, vi } from 'vitest';
import { isSidebarOpen, toggleSidebar } from '../../hooks/sidebar';
import { followHostNavigation } from './followHostNavigation';

test('the host can open days and the agenda, and invalid dates are ignored', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const pushState = vi.spyOn(window.history, 'pushState').mockImplementation(() => {});
  window.CalendarJsBridge = {};
  legacyInitialize(Object.values(BridgeEventType));
  followHostNavigation({ theme: 'dark', source: 'konvo' });

  toggleSidebar(true);
  // An invalid date makes the handler return before it touches the sidebar, which therefore stays
  // open.
  window.ExternalRouter?.OpenDayView?.('soon');
  expect(isSidebarOpen()).toBe(true);
  // Months count from 0 here, so 4 is May and gives 5 in the path.
  const time = new Date(2026, 4, 7, 12).getTime();
  window.ExternalRouter?.OpenDayView?.(time);
  expect(isSidebarOpen()).toBe(false);
  window.ExternalRouter?.OpenAgendaView?.(time);
  window.ExternalRouter?.OpenAgendaView?.(String(time));
  // `null` ends up as `new Date('')`, which is invalid, so no address is added.
  window.ExternalRouter?.OpenDayView?.(null);
  window.ExternalRouter?.Poll?.();
  expect(pushState.mock.calls.map(([, , address]) => address)).toEqual([
    '/day/2026/5/7?theme=dark&source=konvo',
    `/agenda/${time}?theme=dark&source=konvo`,
    `/agenda/${time}?theme=dark&source=konvo`,
  ]);
});
