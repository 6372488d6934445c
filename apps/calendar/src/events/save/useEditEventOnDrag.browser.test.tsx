/*
 * Drags events through `useEditEventOnDrag` and checks what reaches the server, the callbacks and
 * the popup. `setUp` renders the hook once with a mocked popup context, so no popup appears and
 * the tests act on the captured payload in its place. Drags within a test go through the same hook
 * instance, which shows whether one move disturbs another.
 */
import { type Event, FetchEventsQuery, RecurrenceFreq, RecurrenceRange } from '@quillon/calendar-api';
import { addDays, addHours, startOfDay } from 'date-fns';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { everyWeek, getWeekday } from '../../helpers/recurrence/rule';
import type { PopupPayload } from '../../hooks/popup/PopupData';
import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { PopupContext } from '../../hooks/popup/usePopup';
import { createTestWorld } from '../../testing/testWorld';
import { useEditEventOnDrag } from './useEditEventOnDrag';

const tomorrow = addDays(startOfDay(new Date()), 1);
/**
 * A week from today, so it has today's weekday.
 */
const nextWeek = addDays(tomorrow, 6);

async function setUp() {
  const { client, wrapper: World, server, counters } = createTestWorld();
  // Goes past the cache, so a comparison after a drag shows what was really saved.
  const find = async (title: string, day = tomorrow): Promise<Event> => {
    const variables = { from: day, to: addDays(day, 1), firstAttendees: 100 };
    const { data } = await client.query({
      query: FetchEventsQuery,
      variables,
      fetchPolicy: 'network-only',
    });
    return (data!.events as Event[]).find((event) => event.title === title)!;
  };
  const onSuccess = vi.fn();
  const onError = vi.fn<(error: Error, retry: () => void) => void>();
  const onCancel = vi.fn();
  const showPopup = vi.fn<(payload: PopupPayload) => void>();
  const hidePopup = vi.fn();
  const popups = { isVisible: false, showPopup, hidePopup, popupRootRef: createRef<HTMLDivElement>() };
  const { result } = await renderHook(() => useEditEventOnDrag({ onSuccess, onError, onCancel }), {
    wrapper: ({ children }) => (
      <World>
        <PopupContext value={popups}>{children}</PopupContext>
      </World>
    ),
  });
  // Moves start and end by the same number of hours and passes the original along for comparison.
  // The new start is returned so that a test can look for it on the server later.
  const drag = (event: Event, hours: number) => {
    const newEvent = { ...event, from: addHours(event.from, hours), to: addHours(event.to, hours) };
    result.current({ newEvent, event });
    return newEvent.from;
  };
  const dragByHour = (event: Event) => drag(event, 1);
  return { find, drag, dragByHour, onSuccess, onError, onCancel, showPopup, hidePopup, server, counters };
}

test('two events that are moved at the same time are both saved', async () => {
  const grid = await setUp();
  const titles = ['Защита проекта', 'Запись к стоматологу'];
  const events = await Promise.all(titles.map((title) => grid.find(title)));
  // Both drags start before either has been saved. If the hook kept track of just one move, the
  // second would push out the first and `onSuccess` wouldn't reach two calls.
  const moved = events.map(grid.dragByHour);
  await expect.poll(() => grid.onSuccess.mock.calls.length).toBe(2);
  const saved = await Promise.all(titles.map((title) => grid.find(title)));
  expect(saved.map(({ from }) => from)).toEqual(moved);
  expect(grid.counters.filter((name) => name === 'task_moving')).toHaveLength(2);
});

test('moving a weekly event to another day changes the weekday in its rule', async () => {
  const grid = await setUp();
  const event = await grid.find('Планёрка', nextWeek);
  const weekdays = [everyWeek(getWeekday(event.from))];
  // Gives the event a weekly rule for its present weekday, whatever rule the test data has.
  const recurrence = { ...event.recurrence!, freq: RecurrenceFreq.WEEKLY, interval: null, weekdays };
  // 24 hours later is the next weekday, so a Monday in the rule has to become a Tuesday before the
  // popup opens.
  const start = grid.drag({ ...event, recurrence }, 24);
  const [popup] = grid.showPopup.mock.lastCall!;
  expect(popup.data).toMatchObject({
    event: { recurrence: { weekdays: [everyWeek(getWeekday(start))] } },
  });
});

test('moving a series asks for the range, and can be retried after another event was moved', async () => {
  const grid = await setUp();
  const movedSeries = grid.dragByHour(await grid.find('Планёрка', nextWeek));
  const [popup] = grid.showPopup.mock.lastCall!;
  if (popup.type !== PopupTypes.EDIT_RECURRENCE_POPUP) throw new Error('Expected EDIT_RECURRENCE_POPUP');
  const { event, handleUpdateEvent, handleCloseClick } = popup.data;
  // Closing the popup without a choice counts as cancelling the drag.
  expect(handleCloseClick).toBe(grid.onCancel);

  grid.server.isResponseLost = ({ operationName }) => operationName === 'UpdateEvent';
  // Plays the part of the popup: the range is added to the event that the popup was given. The
  // returned promise rejects, and the error is also reported through `onError` with a function to
  // retry.
  const request = handleUpdateEvent({ event: { ...event, recurrenceRange: RecurrenceRange.FOLLOWING } });
  await expect(request).rejects.toThrow('Network Error');
  grid.server.isResponseLost = () => false;

  // A successful move in between replaces the hook's latest drag, so the retry must still hold the
  // data of the series.
  const moved = grid.dragByHour(await grid.find('Защита проекта'));
  await expect.poll(() => grid.onSuccess.mock.calls.length).toBe(1);
  expect((await grid.find('Защита проекта')).from).toEqual(moved);

  // The second argument of `onError` is the retry. It runs without asking for the range again, and
  // the occurrence must end up at the start that was first dragged to.
  grid.onError.mock.lastCall![1]();
  await expect.poll(() => grid.onSuccess.mock.calls.length).toBe(2);
  expect((await grid.find('Планёрка', nextWeek)).from).toEqual(movedSeries);
});
