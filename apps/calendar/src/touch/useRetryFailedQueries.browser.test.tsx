/*
 * Renders the hook next to two queries that fail in different ways, then lets the host's `Poll`
 * event trigger a retry. The recorded requests show which of the two was sent again.
 */
import { BridgeEventType, legacyInitialize } from '@quillon-core/bridge';
import { expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { useCalendar } from '../hooks/calendars/useCalendar';
import { useCalendars } from '../hooks/calendars/useCalendars';
import { createTestWorld } from '../testing/testWorld';
import { useRetryFailedQueries } from './useRetryFailedQueries';

test('a query without a response is retried, one for a missing calendar is not', async () => {
  window.CalendarJsBridge = {};
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  legacyInitialize(Object.values(BridgeEventType));
  const { wrapper, server, requests } = createTestWorld();
  server.beforeRequest = async ({ operationName }) => {
    // Only the list query fails without a response; the query for the unknown calendar still
    // reaches the test server.
    if (operationName === 'CalendarsListQuery') throw new Error('offline');
  };
  const { result } = await renderHook(
    () => {
      useRetryFailedQueries();
      return { list: useCalendars(), missing: useCalendar('no such calendar') };
    },
    { wrapper },
  );
  // The condition turns false only when both queries have finished, so neither is skipped by the
  // retry for still loading.
  await expect.poll(() => result.current.list.loading || result.current.missing.loading).toBe(false);
  expect(result.current.list.calendars).toEqual([]);

  server.beforeRequest = async () => undefined;
  // Drops the requests of the first render, so that the last check sees just those sent after it.
  requests.length = 0;
  window.ExternalRouter?.Poll?.();
  await expect.poll(() => result.current.list.calendars.length).toBeGreaterThan(0);
  expect(requests.map(({ operationName }) => operationName)).toEqual(['CalendarsListQuery']);
});
