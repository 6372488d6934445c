/*
 * Checks that one reload runs the registered loaders and outlasts their failures.
 */
import { expect, it } from 'vitest';
import { registerEventsLoader, reloadEvents } from './reloadEvents';

it('waits for every registered loader, failing ones included', async () => {
  const loaded: string[] = [];
  const unregister = registerEventsLoader(async () => loaded.push('left'));
  // Throws before there is a promise, which `reloadEvents` must turn into a rejection.
  registerEventsLoader(() => {
    throw new Error('at once');
  });
  registerEventsLoader(() => Promise.reject(new Error('later')));
  // Finishes after both failures, which proves the waiting.
  registerEventsLoader(async () => {
    await new Promise((resolve) => setTimeout(resolve));
    loaded.push('shown');
  });
  unregister();
  await reloadEvents();
  expect(loaded).toEqual(['shown']);
});
