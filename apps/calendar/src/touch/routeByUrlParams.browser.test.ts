/*
 * Puts each launch URL into the browser's address bar, runs the routing and compares the resulting
 * address, history and log. Rows with two equal URLs are launches that must stay untouched.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { getUrlParams } from '../utils/urlParams';
import { routeByUrlParams } from './routeByUrlParams';

/**
 * The tests rewrite the address of the page they run in, so it is restored after each one.
 */
const testPage = window.location.href;
afterEach(() => {
  window.history.replaceState(null, '', testPage);
});

/**
 * Months count from 0, so 2 is March, which gives `/day/2023/3/5`. Local noon keeps that date in
 * every time zone.
 */
const noon = new Date(2023, 2, 5, 12).getTime();

test.each([
  [
    '/?uid=12345678901234567890&calendar=c&source=touch&x=1',
    '/edit?uid=12345678901234567890&calendar=c&x=1&source=touch',
  ],
  ['/edit?uid=1&calendar=c', '/edit?uid=1&calendar=c'],
  ['/404?uid=1&view=day&timestamp=5', '/404?uid=1&view=day&timestamp=5'],
  ['/?action=openImportCalendarLinkForm&uid=1', '/calendar/importLink'],
  [`/?view=day&timestamp=${noon}&theme=dark`, '/day/2023/3/5?theme=dark&source=superapp'],
  [`/?view=agenda&timestamp=${noon}&source=konvo`, `/agenda/${noon}?source=konvo`],
  ['/?view=day&timestamp=0', '/?view=day&timestamp=0'],
  ['/?view=agenda&timestamp=soon', '/?view=agenda&timestamp=soon'],
])('%s leads to %s', (launch, expected) => {
  window.history.replaceState('mark', '', launch);
  const entries = window.history.length;
  const log = { add: vi.fn() };

  routeByUrlParams(getUrlParams(window.location.href), { log } as never);

  expect(window.location.href).toBe(window.location.origin + expected);
  expect(window.history).toHaveLength(entries);
  expect(window.history.state).toBe('mark');
  // An unchanged URL must not be logged either.
  expect(log.add.mock.calls).toEqual(launch === expected ? [] : [['replace-state', expected]]);
});
