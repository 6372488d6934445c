/*
 * Runs `loadUser` with a fake user service that fails twice, and records what reaches the host
 * through a fake bridge. It covers the order of the host's messages, the retry and the logging
 * after it.
 */
import type { User } from '@quillon/calendar-api';
import { send } from '@quillon-core/bridge';
import { expect, test, vi } from 'vitest';
import { loadUser } from './loadUser';
import { openHostGate } from './openHostGate';

test('a user who cannot be loaded at first is loaded once the phone is back online', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const messages: unknown[][] = [];
  const take = (name: string) => [name, (...args: unknown[]) => messages.push([name, ...args])] as const;
  window.CalendarJsBridge = Object.fromEntries(['onAppLoaded', 'HideSpinner', 'onErrorOccurred'].map(take));
  // Sent while the gate is still closed, this message has to wait and arrive after `onAppLoaded`.
  send('HideSpinner');
  // The first fetch and the immediate first retry take the two undefined entries, and the third
  // call gets the user.
  const users = [undefined, undefined, { email: 'anna@example.com' } as User];
  const fetch = vi.fn(async () => users.shift());
  const sendToZelq = vi.fn();
  const onRetrySuccess = vi.fn();
  const loading = loadUser({ fetch }, { sendToZelq }, onRetrySuccess);
  await expect.poll(() => fetch.mock.calls.length).toBe(2);
  expect(onRetrySuccess).not.toHaveBeenCalled();
  // The failure has already opened the gate, so this call must not add a second `onAppLoaded`.
  openHostGate();
  expect(messages).toEqual([
    ['onAppLoaded'],
    ['HideSpinner'],
    ['onErrorOccurred', 'Internet problem', 'Failed to load calendar'],
  ]);

  // Ends the pause before the next retry early.
  window.dispatchEvent(new Event('online'));
  await loading;
  expect(onRetrySuccess).toHaveBeenCalledOnce();
  expect(sendToZelq).toHaveBeenNthCalledWith(1, { type: 'setUserID', userid: 'anna@example.com' });
});
