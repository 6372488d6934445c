/*
 * Runs the recurrence editor in a browser and checks what the user sees, what the form receives
 * and which counters are sent. Each test opens the editor for an event on Wednesday, 15 March
 * 2023, and works through the visible buttons and fields. The form is represented by one mock,
 * shared by the tests and cleared before each of them.
 */
import { RecurrenceFreq } from '@quillon/calendar-api';
import { beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import type { RecurrenceRule } from '../../helpers/recurrence/rule';
import { createTestWorld } from '../../testing/testWorld';
import { CustomRecurrencePopup } from './CustomRecurrencePopup';

const setRecurrenceValue = vi.fn<(recurrence: RecurrenceRule) => void>();
beforeEach(() => setRecurrenceValue.mockClear());

/**
 * Without an initial state, the editor gets the rule of an event that doesn't repeat.
 */
async function open(initialState?: RecurrenceRule) {
  const { wrapper, counters } = createTestWorld();
  const screen = await render(
    <CustomRecurrencePopup
      initialState={initialState}
      date={new Date(2023, 2, 15, 10)}
      setRecurrenceValue={setRecurrenceValue}
      zorvanPrefix="create_rec_popup"
    />,
    { wrapper },
  );
  return { screen, counters };
}

test('an event that does not repeat defaults to every week, and other weekdays can be added', async () => {
  const { screen, counters } = await open();
  // Wednesday is already selected because of the start date, so this click makes it Wednesday and
  // Friday.
  await screen.getByRole('button', { name: 'Пт' }).click();
  await expect.element(screen.getByText('По средам и пятницам')).toBeVisible();
  await screen.getByRole('button', { name: 'Сохранить' }).click();
  expect(setRecurrenceValue).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ freq: RecurrenceFreq.WEEKLY, interval: 1 }),
  );
  // Comparing the whole list also proves that no further counters were sent.
  expect(counters).toEqual(['create_rec_popup_click_weekday_fr_true', 'create_rec_popup_hide_save']);
});

test('an emptied number keeps the rule from being saved, and one out of bounds is corrected', async () => {
  const { screen } = await open();
  // The interval is the first text field of the sentence; a count field would come after it.
  const interval = screen.getByRole('textbox').first();
  await interval.clear();
  await expect.element(screen.getByText('Выберите периодичность повтора')).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Сохранить' })).toBeDisabled();
  // 1500 exceeds the upper bound of 999, so the field falls back to that bound and the rule is
  // valid again.
  await interval.fill('1500');
  await expect.element(interval).toHaveValue('999');
  await expect.element(screen.getByRole('button', { name: 'Сохранить' })).toBeEnabled();
});

test('saving an unchanged rule does not update the form, deleting it always does', async () => {
  const rule = { freq: RecurrenceFreq.DAILY, count: 5 } as RecurrenceRule;
  const { screen } = await open(rule);
  await screen.getByRole('button', { name: 'Сохранить' }).click();
  expect(setRecurrenceValue).not.toHaveBeenCalled();
  // The popup is still rendered after saving, so the same screen can be used to test deletion.
  await screen.getByRole('button', { name: 'Удалить повтор' }).click();
  expect(setRecurrenceValue.mock.calls[0]![0].freq).toBe('never');
});
