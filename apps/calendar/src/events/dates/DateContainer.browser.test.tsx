/*
 * Drives `DateContainer` in a real browser through a small form that owns the dates, and checks
 * both the dates that reach this form and what the fields show. `open` renders `Form`, which
 * copies its state into the shared `form` object on each render, so `dates()` reads the values of
 * the latest render. By default the tests use native date and time inputs. Those that pass
 * `useNativeDatePicker: false` get the typed fields and lists instead, and first poll until these
 * appear.
 */
import { Access } from '@quillon/calendar-api';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { DateValues } from '../../helpers/events/prepareDateValues';
import { AppConfigurationContext, defaultAppConfiguration } from '../../services/appConfiguration';
import { testIdSelector } from '../../utils/testIds';
import { DateContainer } from './DateContainer';
// Preloads the lazy component, so that the tests don't have to wait for it.
import './DatesInputs';

/**
 * Months count from 0, so 1 is February, and the time is local: `february(10, 15)` is 10 February
 * 2026, 15:00.
 */
const february = (day: number, hours = 0, minutes = 0) => new Date(2026, 1, day, hours, minutes);

// Runs after a failed test too, so a faked `Date` can't leak into the next one.
afterEach(() => {
  vi.useRealTimers();
});

interface FormProps {
  initialValues: DateValues;
  access: Access;
  counters: string[];
  /** Gives tests access to the form's state. */
  form: { dates: DateValues; setDates: (dates: DateValues) => void };
}

/** Holds the dates, as the event form does. */
function Form({ initialValues, access, counters, form }: FormProps) {
  const [dates, setDates] = useState(initialValues);
  // Assigned during render, so the object holds the current dates and the real setter instead of
  // the no-op from `open`.
  Object.assign(form, { dates, setDates });
  return (
    <DateContainer
      mode="create"
      access={access}
      initialValues={initialValues}
      dateValues={dates}
      setDateValues={setDates}
      sendZorvan={({ label }) => counters.push(String(label))}
    />
  );
}

async function open(
  from: Date,
  to: Date,
  fullDay = false,
  { access = Access.FULL, useNativeDatePicker = true } = {},
) {
  const initialValues = { from, to, fullDay };
  const form: FormProps['form'] = { dates: initialValues, setDates: () => {} };
  const counters: string[] = [];
  const screen = await render(
    <AppConfigurationContext value={{ ...defaultAppConfiguration, useNativeDatePicker }}>
      <Form initialValues={initialValues} access={access} counters={counters} form={form} />
    </AppConfigurationContext>,
  );
  // A function, because `form.dates` is replaced on each render. An array built once would keep
  // the initial dates.
  const dates = () => [form.dates.from, form.dates.to];
  return { ...screen, field: (name: string) => screen.getByLabelText(name), dates, form, counters };
}

test('the switch turns full day on and off, and the times are restored on the selected day', async () => {
  const { getByText, field, dates, form, counters } = await open(february(10, 15), february(12, 11));
  await userEvent.click(getByText('Событие на весь день'));
  // The end of a full-day event is exclusive: the form holds 11 February, 00:00, while the field
  // shows the 10th. An event of several days shrinks to its first day.
  expect(dates()).toEqual([february(10), february(11)]);
  await expect.element(field('Конец, дата')).toHaveValue('2026-02-10');
  await expect.element(field('Конец, время')).not.toBeInTheDocument();

  await userEvent.fill(field('Конец, дата'), '2026-02-14');
  expect(dates()).toEqual([february(10), february(15)]);
  // Moving the start by two days moves the end from the 15th to the 17th, which keeps the length
  // of five days.
  await userEvent.fill(field('Начало, дата'), '2026-02-12');
  expect(dates()).toEqual([february(12), february(17)]);

  await userEvent.click(getByText('Событие на весь день'));
  // The times 15:00 and 11:00 return with the original distance of two days, not the five days
  // chosen since: 12 + 2 = 14.
  expect(form.dates).toEqual({ from: february(12, 15), to: february(14, 11), fullDay: false });
  expect(counters.filter((label) => label === 'create_click_fullday')).toHaveLength(2);
});

test('an event that was opened as full-day gets the next full hour on its first day', async () => {
  // Only `Date` is faked, so timers that rendering and polling rely on keep running.
  vi.useFakeTimers({ now: february(20, 23, 30), toFake: ['Date'] });
  const { getByText, dates } = await open(february(10), february(13), true);
  await userEvent.click(getByText('Событие на весь день'));
  // The next full hour after 23:30 is 00:00. It is put on the 10th without rolling over to the
  // 11th, and the end follows 30 minutes later.
  expect(dates()).toEqual([february(10), february(10, 0, 30)]);
});

test('only the last value that an open picker reports is applied', async () => {
  const { field, dates } = await open(february(10, 10, 30), february(10, 12, 10));
  const endTime = field('Конец, время');
  // 10:10 is before the start at 10:30, so it stays visible in the field but doesn't reach the
  // form.
  await userEvent.fill(endTime, '10:10');
  expect(dates()).toEqual([february(10, 10, 30), february(10, 12, 10)]);
  await expect.element(endTime).toHaveValue('10:10');
  await userEvent.fill(endTime, '10:50');
  expect(dates()).toEqual([february(10, 10, 30), february(10, 10, 50)]);

  const endDate = field('Конец, дата');
  // An end date before the start takes the start along to that day, and both times are kept.
  await userEvent.fill(endDate, '2026-02-01');
  expect(dates()).toEqual([february(1, 10, 30), february(1, 10, 50)]);
  await userEvent.fill(endDate, '');
  await userEvent.fill(endDate, '2026-02-12');
  // The start is back on the 10th, because the new end is applied to the dates from before 1
  // February was reported.
  expect(dates()).toEqual([february(10, 10, 30), february(12, 10, 50)]);
});

test('dates that were changed elsewhere in the form are shown', async () => {
  const { field, dates, form } = await open(february(10), february(11), true);
  form.setDates({ from: february(12, 9), to: february(12, 10), fullDay: false });
  await expect.element(field('Начало, время')).toHaveValue('09:00');
  // The event keeps its length of one hour, so its end crosses midnight.
  await userEvent.fill(field('Начало, время'), '23:30');
  expect(dates()).toEqual([february(12, 23, 30), february(13, 0, 30)]);
});

test('without full access nothing can be changed', async () => {
  // `WRITE` isn't enough, because the fields are editable with `Access.FULL` only.
  const { field } = await open(february(10), february(11), true, { access: Access.WRITE });
  await expect.element(field('Начало, дата')).toBeDisabled();
  await expect.element(field('Событие на весь день')).toBeDisabled();
});

test('with a keyboard, times are typed or chosen from lists', async () => {
  const { container, dates, counters } = await open(february(10, 10), february(10, 11), false, {
    useNativeDatePicker: false,
  });
  const find = (id: string) => container.querySelector<HTMLInputElement>(testIdSelector(id));
  await expect.poll(() => find('timeStart-input')).not.toBeNull();
  const start = find('timeStart-input')!;
  await userEvent.fill(start, '9:5');
  // Waits until the list has reacted to the typed text, which leaves no option selected.
  await expect.poll(() => find('selected-time-option')).toBeNull();
  await userEvent.keyboard('{Enter}');
  await expect.poll(() => start.value).toBe('09:05');
  // 24:00 isn't accepted as a time, so leaving the field brings back 09:05.
  await userEvent.fill(start, '24:00');
  await userEvent.tab();
  await expect.poll(() => start.value).toBe('09:05');
  await expect.poll(() => dates()).toEqual([february(10, 9, 5), february(10, 10, 5)]);

  await userEvent.click(find('timeEnd-input')!);
  await expect.poll(() => find('selected-time-option')?.textContent).toBe('10:05 (1 ч.)');
  // This id comes from the default `shortLabel` of `DateTimeOption`. The event then ends on
  // another day, which makes the end date field appear.
  await userEvent.click(find('24-hours-time-option')!);
  await expect.poll(() => dates()).toEqual([february(10, 9, 5), february(11, 9, 5)]);
  await expect.poll(() => find('dateEnd-input')).not.toBeNull();
  await expect.poll(() => find('timeEnd-overlay')).toBeNull();
  await expect.poll(() => counters).toContain('create_click_next-24-hours');
});

test('a clicked time replaces a typed one, and the list can be opened again', async () => {
  const { container, dates } = await open(february(10, 10), february(10, 11), false, {
    useNativeDatePicker: false,
  });
  const find = (id: string) => container.querySelector<HTMLInputElement>(testIdSelector(id));
  await expect.poll(() => find('timeStart-input')).not.toBeNull();
  const start = find('timeStart-input')!;
  await userEvent.fill(start, '9:5');
  // Pressing the mouse on the list doesn't blur the field, so the typed 9:5 isn't committed before
  // the click.
  await userEvent.click(find('12:00-time-option')!);
  await expect.poll(dates).toEqual([february(10, 12), february(10, 13)]);

  // Enter leaves the focus in the field, so the following click has to open the list without a
  // focus event.
  await userEvent.keyboard('{Enter}');
  await userEvent.click(start);
  await userEvent.click(find('14:30-time-option')!);
  await expect.poll(dates).toEqual([february(10, 14, 30), february(10, 15, 30)]);
});

test('an event may end on the day on which it begins', async () => {
  const { container, getByRole, dates } = await open(february(10, 10), february(11, 12), false, {
    useNativeDatePicker: false,
  });
  const find = (id: string) => container.querySelector(testIdSelector(id));
  await expect.poll(() => find('dateEnd-input')).not.toBeNull();
  await userEvent.click(find('dateEnd-input')!);
  // The 10th can be chosen although the event starts at 10:00, and the end keeps its time, 12:00.
  await getByRole('button', { name: '10 февраля' }).click();
  expect(dates()).toEqual([february(10, 10), february(10, 12)]);
});
