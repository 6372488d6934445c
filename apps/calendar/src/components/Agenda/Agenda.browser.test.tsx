/*
 * Renders the agenda in a real browser, because several checks depend on layout, focus and event
 * bubbling. `makeRow` and `makeDay` build items with neutral defaults, and each test overrides
 * just the fields it is about. The tests go through `Agenda` down to its rows, so they also cover
 * how options and handlers are handed on by the days and lists in between.
 */
import { AttendeeStatus } from '@quillon/calendar-api';
import { describe, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { AgendaDayItem, AgendaEventItem } from '../../hooks/events/agenda/agendaItems';
import { setTheme } from '../../testing/theme';
import { Agenda } from './Agenda';

/**
 * The title doubles as the `uid`, so rows of one list need different titles to be told apart. By
 * default a row has no place, call, attendees or buttons.
 */
const makeRow = (title: string, changes: Partial<AgendaEventItem> = {}): AgendaEventItem => ({
  uid: title,
  calendar: 'work',
  recurrenceId: null,
  title,
  fromDate: new Date(),
  from: '10:00',
  to: '11:00',
  calendarColor: '#86DE8C',
  attendees: null,
  eventStatus: AttendeeStatus.ACCEPTED,
  isVirtual: false,
  location: null,
  call: null,
  showCallButton: false,
  showReactButtons: false,
  isHoliday: false,
  initialEvent: {} as never,
  ...changes,
});

/**
 * `isEmpty` isn't derived from the lists: a day without events needs it set explicitly to show the
 * "Нет событий" text.
 */
const makeDay = (changes: Partial<AgendaDayItem>): AgendaDayItem => ({
  date: new Date(),
  isEmpty: false,
  isSelectedDay: true,
  pastEvents: [],
  currentAndFutureEvents: [],
  fullDayEvents: [],
  isPastEventsVisible: false,
  ...changes,
});

/**
 * Returns the test IDs in document order, so comparing the whole array checks the order of the
 * rows as well as their presence.
 */
const getRows = (container: Element) =>
  [...container.querySelectorAll('[data-test-id^="row-"]')].map((row) => row.getAttribute('data-test-id'));
const eventTestId = ({ title }: AgendaEventItem) => `row-${title}`;

// The bar names the latest past events and counts the rest. For A, B and C, the touch layout names
// C and counts 2, while the web layout names B and C and counts 1.
describe('folding of past rows', () => {
  it.each([
    ['a single row stays visible in the touch layout', ['A'], true, null],
    ['three rows are folded in the touch layout', ['A', 'B', 'C'], true, 'C и еще 2'],
    ['two rows stay visible in the web layout', ['A', 'B'], false, null],
    ['three rows are folded in the web layout', ['A', 'B', 'C'], false, 'B, C и еще 1'],
  ])('%s', async (_name, titles, isTouch, text) => {
    const day = makeDay({
      pastEvents: titles.map((title) => makeRow(title)),
      currentAndFutureEvents: [makeRow('D')],
    });
    const { container } = await render(
      <Agenda days={[day]} isTouch={isTouch} eventTestId={eventTestId} pastEventBarTestId="bar" />,
    );
    const all = [...titles, 'D'].map((title) => `row-${title}`);
    const bar = container.querySelector('[data-test-id="bar"]');
    // If `text` is null, the `&&` yields null, which matches the null that stands for a missing
    // bar.
    expect(bar?.textContent ?? null).toBe(text && `Прошедшие события:${text}`);
    // Folded rows are absent from the DOM, not just hidden by styles, so only D is found.
    expect(getRows(container)).toEqual(text ? ['row-D'] : all);
    bar?.querySelector('button')?.click();
    // Polls because the native click above doesn't wait for React to render. Without a bar the
    // click is skipped, and the rows are already complete.
    await expect.poll(() => getRows(container)).toEqual(all);
  });
});

// A call that isn't a web address, such as 'позвоню', still reads "в звонке". With a call, the
// location follows a comma instead of a second "в".
it.each([
  [{}, 'до 11:00'],
  [{ call: 'позвоню' }, 'до 11:00 в звонке'],
  [{ location: 'Офис' }, 'до 11:00 в Офис'],
  [{ call: 'https://example.com', location: 'Офис' }, 'до 11:00 в звонке, Офис'],
])('describes the end and place of %o as "%s"', async (changes, text) => {
  const day = makeDay({ currentAndFutureEvents: [makeRow('A', changes)] });
  // The exact match matters for the first case: a partial match on 'до 11:00' would also accept a
  // row that appends a place.
  const screen = await render(<Agenda days={[day]} isTouch />);
  await expect.element(screen.getByText(text, { exact: true })).toBeVisible();
});

it("doesn't open the event when a button is tapped, and shows no button for a call without a web address", async () => {
  const onEventClick = vi.fn();
  const withButtons = { showReactButtons: true, showCallButton: true };
  const rows = [
    makeRow('A', { ...withButtons, call: 'https://example.com' }),
    makeRow('B', { ...withButtons, call: 'javascript:alert(1)' }),
  ];
  const screen = await render(
    <Agenda
      days={[makeDay({ currentAndFutureEvents: rows })]}
      onEventClick={onEventClick}
      reactButtons={({ event }) => <button type="button">{`Иду: ${event.title}`}</button>}
      isTouch
    />,
  );
  // This button has no handler of its own, so the click would bubble up to the row if the wrapper
  // didn't stop it.
  await screen.getByText('Иду: A').click();
  expect(onEventClick).not.toHaveBeenCalled();
  // Both rows ask for a call button, but only the `https:` call of A yields a link.
  expect(screen.container.querySelectorAll('a')).toHaveLength(1);
  // By default, the kit's touch buttons and their labels are taller.
  const button = screen.container.querySelector('a button')!;
  const [outer, label] = [button, button.querySelector('span')!].map((part) => part.getBoundingClientRect());
  expect(outer!.height).toBe(40);
  // The label is centred if the gaps above and below it are equal. Zero digits of precision
  // tolerate a difference of less than half a pixel.
  expect(label!.top - outer!.top).toBeCloseTo(outer!.bottom - label!.bottom, 0);

  // Needs the exact match, because 'Иду: B' contains the title too. The click reaches the row and
  // passes on the same item object that was given in `days`.
  await screen.getByText('B', { exact: true }).click();
  expect(onEventClick).toHaveBeenCalledExactlyOnceWith(rows[1], expect.objectContaining({ type: 'click' }));
});

it('opens timed and all-day events with the keyboard', async () => {
  const onEventClick = vi.fn();
  const onFullDayEventClick = vi.fn();
  const row = makeRow('Обед', { showCallButton: true, call: 'https://example.com' });
  const fullDayRow = { ...makeRow('Отпуск'), isBirthday: false };
  const screen = await render(
    <Agenda
      days={[makeDay({ currentAndFutureEvents: [row], fullDayEvents: [fullDayRow] })]}
      onEventClick={onEventClick}
      onFullDayEventClick={onFullDayEventClick}
      isTouch
    />,
  );
  // The first Tab must land on the title, whose accessible name includes the times, and not on the
  // call button that comes after it.
  await userEvent.keyboard('{Tab}');
  await expect.element(screen.getByRole('button', { name: 'Обед, 10:00 – 11:00' })).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  expect(onEventClick).toHaveBeenCalledExactlyOnceWith(row, expect.anything());

  // Focus is set directly to skip the tab stops in between. Enter is tried on the timed event and
  // Space on the all-day one, so both keys are covered.
  screen.getByRole('button', { name: 'Отпуск' }).element().focus();
  await userEvent.keyboard(' ');
  expect(onFullDayEventClick).toHaveBeenCalledExactlyOnceWith(fullDayRow, expect.anything());
});

it('shows large text in full, with the link to the invitations below the date', async () => {
  await page.viewport(360, 700);
  setTheme(2);
  const day = makeDay({ currentAndFutureEvents: [makeRow('Обед')] });
  const screen = await render(<Agenda days={[day]} isHeaderShown isTouch />);
  const time = screen.getByText('10:00', { exact: true }).element();
  // The time must be at least 36 pixels high, and the next check proves that its text doesn't
  // overflow sideways.
  expect(time.clientHeight).toBeGreaterThanOrEqual(2 * 18);
  expect(time.scrollWidth).toBe(time.clientWidth);
  const link = screen.getByRole('button', { name: 'Приглашения' }).element().getBoundingClientRect();
  const heading = screen.getByRole('heading').element().getBoundingClientRect();
  // The link has to end within the 360-pixel viewport, which it does by moving below the heading
  // instead of sitting beside it.
  expect(link.right).toBeLessThanOrEqual(360);
  expect(link.top).toBeGreaterThanOrEqual(heading.bottom);
});

it('shows the "Весь день" heading only below timed events, and labels birthdays', async () => {
  const birthday = { ...makeRow('Оля'), calendar: 'birthdays', isBirthday: true };
  const days = [
    makeDay({ fullDayEvents: [birthday] }),
    makeDay({ fullDayEvents: [birthday], currentAndFutureEvents: [makeRow('A')] }),
  ];
  const { container } = await render(<Agenda days={days} isTouch isHeaderShown />);
  // `AgendaBlock` renders a day as a `section`, so the two texts belong to the two days in order.
  const [first, second] = [...container.querySelectorAll('section')].map((day) => day.textContent);
  expect(first).toContain('День рождения\u00a0Оля');
  expect(first).not.toContain('Весь день');
  expect(second).toContain('Весь день');
  // `isHeaderShown` applies to the day at index 0 only, so the second day has no link.
  expect([first, second].map((text) => text?.includes('Приглашения'))).toEqual([true, false]);
});
