/*
 * Renders the strip of suggestions in a real browser and checks its counters and callbacks. It
 * first scrolls through the tiles to collect the visibility counters, then clears the mock and
 * clicks two tiles, so the second half sees only click counters.
 */
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { PageLogger } from '../../../common/logger/Logger';
import { VantrelProvider } from '../../../hooks/useVantrel';
import { setTheme } from '../../../testing/theme';
import CreateEventSuggestions from './CreateEventSuggestions';

/**
 * Months count from zero, so this is 7 May 2026.
 */
const thursday = new Date(2026, 4, 7);

it('sends one counter for each tile that becomes visible, and the source with each click', async () => {
  // Narrow enough that only the first two tiles are in view before scrolling.
  await page.viewport(360, 700);
  setTheme();
  const send = vi.fn();
  const onCreateEvent = vi.fn();
  const onShowCreateEventSuggestions = vi.fn();
  const screen = await render(
    <VantrelProvider value={{ send } as unknown as PageLogger}>
      <CreateEventSuggestions
        selectedDate={thursday}
        source="agenda"
        onCreateEvent={onCreateEvent}
        onShowCreateEventSuggestions={onShowCreateEventSuggestions}
        isTouch
      />
    </VantrelProvider>,
  );
  // Sorted, because the tiles become visible in the order in which they get their size.
  const getCounters = () => send.mock.calls.map(([name]) => name).sort();
  // Written in sorted order, because it is compared with the sorted counters.
  const seenFirst = ['onbrd_create_btn_vsbl', 'onbrd_sgst_vsbl_birthday', 'onbrd_sgsts_shown'];
  await expect.poll(getCounters).toEqual(seenFirst);

  // Goes to the last tile, back to the first and to the last again, to prove that tiles seen twice
  // are counted once.
  for (const name of ['Не забыть', 'Напомнить', 'Еще', 'Создать', 'Еще']) {
    screen.getByRole('button', { name }).element().scrollIntoView();
    // Intersection observers report what a frame shows only after that frame.
    for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
    // A timeout after the frames lets the observer callbacks that they queued run first.
    await new Promise((resolve) => setTimeout(resolve));
  }
  const seenLater = ['onbrd_sgst_vsbl_call', 'onbrd_sgst_vsbl_remind_tomorrow', 'onbrd_more_btn_vsbl'];
  expect(getCounters()).toEqual([...seenFirst, ...seenLater].sort());

  send.mockClear();
  await screen.getByRole('button', { name: 'Не забыть позвонить' }).click();
  await screen.getByRole('button', { name: 'Еще' }).click();
  const params = { i: 'agenda' };
  expect(send.mock.calls).toEqual([
    ['onbrd_sgst_clk_call', params],
    ['onbrd_more_btn_clk', params],
  ]);
  // The template suggests noon on the day after `thursday`, and the form hides three fields
  // because `source` is set.
  expect(onCreateEvent).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({
      title: 'Позвонить ',
      from: new Date(2026, 4, 8, 12),
      createSource: 'onboarding',
      hiddenFields: ['call', 'attendees', 'location'],
      metric: { label: 'onbrd_create_event_call', params },
    }),
  );
  expect(onShowCreateEventSuggestions).toHaveBeenCalledExactlyOnceWith(thursday);
});
