/*
 * Runs the hooks that talk to the host against a mocked bridge. `press` plays the host's part by
 * calling the handlers on `window.ExternalRouter`, and the mocks in `host` record what the client
 * sends back. The sidebar's state and the mocks are shared by the whole module, so they are reset
 * before each test.
 */
import { allowSending, BridgeEventType, legacyInitialize } from '@quillon-core/bridge';
import { beforeEach, expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import {
  CreateCalendarBridgeRoute,
  dayEventsBridgeRoute,
  editPageBridgeRoute,
  page404BridgeRoute,
} from '../helpers/routes';
import { isSidebarOpen, toggleSidebar } from './sidebar';
import { useBackPressed } from './useBackPressed';
import { useBridgeSubscription } from './useBridgeSubscription';
import { useRouteChanged } from './useRouteChanged';
import { useToggleSidebar } from './useToggleSidebar';

const host = { SendLog: vi.fn(), onBackPressed: vi.fn(), onRouteChange: vi.fn() };
/**
 * Does nothing if there is no handler for the event, so a missing handler shows up only in the
 * assertions that follow.
 */
const press = (event: BridgeEventType, payload?: unknown) => window.ExternalRouter?.[event]?.(payload);

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  window.CalendarJsBridge = host;
  legacyInitialize(Object.values(BridgeEventType));
  allowSending();
  toggleSidebar(false);
});

test('the back button closes an open sidebar, and only the next press leaves the page', async () => {
  const leave = vi.fn();
  const { act } = await renderHook(() => {
    useBackPressed(true, leave);
    useToggleSidebar({ pageRoute: dayEventsBridgeRoute });
  });
  await act(() => press(BridgeEventType.ToggleSidebar));
  expect(host.onRouteChange).toHaveBeenLastCalledWith('unknown', 'Настройка календарей', false, false, true);
  // Both hooks hear this press. The page's listener was created while the sidebar was open and
  // returns early, so the single `false` comes from the sidebar. Closing it renders again, which
  // subscribes a listener that reacts to the next press.
  await act(() => press(BridgeEventType.BackPressed));
  expect(host.onBackPressed.mock.calls).toEqual([[false]]);
  expect(host.onRouteChange).toHaveBeenLastCalledWith('day', null, true, false, false);
  expect(leave).not.toHaveBeenCalled();

  await act(() => press(BridgeEventType.BackPressed));
  expect(host.onBackPressed.mock.calls).toEqual([[false], [true]]);
  expect(leave).toHaveBeenCalledOnce();
});

// Both hooks receive the same press. If each of them flipped the state, the sidebar would open and
// close at once, and the first check would fail.
test('the sidebar can be toggled over a page that contains another page', async () => {
  const { act } = await renderHook(() => {
    useToggleSidebar({ pageRoute: editPageBridgeRoute });
    useToggleSidebar({ pageRoute: page404BridgeRoute });
  });
  await act(() => press(BridgeEventType.ToggleSidebar));
  expect(isSidebarOpen()).toBe(true);
  await act(() => press(BridgeEventType.ToggleSidebar));
  expect(isSidebarOpen()).toBe(false);
});

test('a page is not reported to the host while the sidebar is open, unless it is a calendar form', async () => {
  toggleSidebar(true);
  await renderHook(() => useRouteChanged(dayEventsBridgeRoute));
  expect(host.onRouteChange).not.toHaveBeenCalled();
  // The first hook is still mounted but reports only on mount, so the one call comes from the
  // calendar form.
  await renderHook(() => useRouteChanged(CreateCalendarBridgeRoute));
  expect(host.onRouteChange).toHaveBeenCalledOnce();
});

test('a subscription gets only events of its type, and none after the component has unmounted', async () => {
  const callback = vi.fn();
  const { unmount } = await renderHook(() => useBridgeSubscription(BridgeEventType.Poll, callback));
  // The listener compares types, so this event is dropped, and only the payload 1 reaches the
  // callback before unmounting.
  press(BridgeEventType.Ping);
  press(BridgeEventType.Poll, 1);
  await unmount();
  press(BridgeEventType.Poll, 2);
  expect(callback.mock.calls).toEqual([[1]]);
});
