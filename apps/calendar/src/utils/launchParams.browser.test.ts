/*
 * Plays through a launch, a navigation and a reload on the browser's own history, and checks the
 * URL after each of them.
 */
import { afterEach, expect, test } from 'vitest';
// Makes `pushState` and `replaceState` dispatch events.
import 'wouter';
import { Appearance } from './appearance';
import { keepLaunchParams, restoreLaunchParams } from './launchParams';

const testPage = window.location.href;
let stop = () => {};
afterEach(() => {
  // Must come first, or the `replaceState` below would store the launch parameters in the test
  // page's entry.
  stop();
  window.history.replaceState(null, '', testPage);
});

test.each([
  [
    '/?source=konvo&theme=dark&view=day',
    '/day/2026/5/7?theme=dark&source=superapp',
    '/day/2026/5/7?source=konvo&theme=dark',
  ],
  ['/?theme=dark&mp=ios', '/inbox', '/inbox?mp=ios&theme=dark'],
  ['/', '/day/2026/5/7?theme=dark&source=superapp', '/day/2026/5/7?theme=dark'],
  ['/?source=konvo', '/edit?uid=a%20b&source=superapp', '/edit?uid=a%20b&source=konvo&theme=dark'],
])('launched with %s, the client reloads %s as %s', (launch, place, reloaded) => {
  window.history.replaceState(null, '', launch);
  // The entry's state is null, so this reads the parameters from the URL and leaves the URL
  // unchanged.
  restoreLaunchParams();
  expect(window.location.href).toBe(window.location.origin + launch);
  stop = keepLaunchParams(Appearance.DARK);
  // The resulting event stores the parameters in the new entry's state; its URL stays as pushed
  // until the next restore.
  window.history.pushState(null, '', place);
  expect(window.location.href).toBe(window.location.origin + place);
  restoreLaunchParams();
  expect(window.location.href).toBe(window.location.origin + reloaded);
});
