/*
 * Tests the promotion over several forms by mounting the hook again for each, while the counts
 * stay in the browser's storage.
 */
import { getStorage } from '@quillon-core/bridge';
import { beforeEach, expect, test } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { createTestWorld } from '../../testing/testWorld';
import { useRemindersPushPromo } from './useRemindersPushPromo';

const SHOWN = 'push-reminder-promo-target';
const DONE = 'push-reminder-promo-show';

const stored = async (key: string) => (await getStorage()).getItem(key);

beforeEach(() => localStorage.clear());

async function openForm() {
  const { wrapper, counters } = createTestWorld();
  const { result } = await renderHook(() => useRemindersPushPromo(), { wrapper });
  // Read through a function, because `needShow` only turns true in a later render, after the
  // storage was read.
  return { promo: () => result.current, counters };
}

test('the promotion is shown in two forms', async () => {
  for (const form of ['1', '2']) {
    const { promo, counters } = await openForm();
    await expect.poll(() => promo().needShow).toBe(true);
    promo().onShow();
    // The second call must not count: the stored number rises by one per form, and one event is
    // sent.
    promo().onShow();
    await expect.poll(() => stored(SHOWN)).toBe(form);
    expect(counters).toEqual(['push_reminder_show_promo']);
  }
  const { promo } = await openForm();
  // `needShow` also starts as false, so wait for the storage to be read before checking it.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(promo().needShow).toBe(false);
});

test('a promotion that was read stays until the form closes, and is not shown again', async () => {
  const { promo, counters } = await openForm();
  await expect.poll(() => promo().needShow).toBe(true);
  promo().onTargetComplete();
  promo().onTargetComplete();
  await expect.poll(() => stored(DONE)).toBe('1');
  // Both calls send an event but store the same number, 1.
  expect(counters).toEqual(['push_reminder_show_tooltip', 'push_reminder_show_tooltip']);
  expect(promo().needShow).toBe(true);

  const next = await openForm();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(next.promo().needShow).toBe(false);
});
