/*
 * Runs the form's save hook against a test server and checks what the server holds afterwards,
 * mainly for saves that were rejected, lost their response or were repeated. `setUp` loads an
 * event, opens it in a form state and replaces the popup and the callbacks with spies. A test then
 * edits the form and saves, and where a popup asks for a range, it answers through `choose`, which
 * needs a popup to have been shown. Stored results are read back with `loadEvents`, since the
 * form's state doesn't tell what the server applied.
 */
import {
  CalendarsQuery,
  type Event,
  FetchEventsQuery,
  RecurrenceFreq,
  RecurrenceRange,
} from '@quillon/calendar-api';
import { addDays, startOfDay, subDays } from 'date-fns';
import { createRef } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { makeNoNameAttendee } from '../../helpers/attendees/FormAttendee';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { getFormStateFromEvent } from '../../helpers/eventForm/formStateBuilders';
import {
  defaultRecurrence,
  getWeekday,
  getWeekNum,
  makeRecurrence,
  type RecurrenceRule,
} from '../../helpers/recurrence/rule';
import { buildEventUpdate } from '../../hooks/events/buildEventUpdate';
import type { PopupPayload } from '../../hooks/popup/PopupData';
import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { PopupContext } from '../../hooks/popup/usePopup';
import { createTestWorld } from '../../testing/testWorld';
import { useFormRecurrenceEffect } from '../fields/useFormRecurrenceEffect';
import { EventFormStateProvider, useEventFormState } from '../state/EventFormStateProvider';
import { useSaveEditEventForm } from './useSaveEditEventForm';

const today = startOfDay(new Date());
const tomorrow = addDays(today, 1);
const nextWeek = addDays(today, 7);

interface OpenedEvent {
  day?: Date;
  /**
   * Only passed to the save hook. The event on the server keeps its organizer.
   */
  isOrganizer?: boolean;
  /** Makes the event a series. */
  recurrence?: RecurrenceRule;
}

/**
 * The title has to match an event on `day` exactly. For a series, this opens the occurrence of
 * that day, so `day` also decides where a change of the following occurrences splits it.
 */
async function setUp(title: string, { day = tomorrow, isOrganizer = true, recurrence }: OpenedEvent = {}) {
  const world = createTestWorld();
  // Skips reading from the cache, so that assertions see the server's events and not what the
  // client has stored after a save.
  const loadEvents = async (from: Date, to: Date) => {
    const variables = { from, to, firstAttendees: 100 };
    const { data } = await world.client.query({
      query: FetchEventsQuery,
      variables,
      fetchPolicy: 'network-only',
    });
    return data!.events as Event[];
  };
  const find = async () => (await loadEvents(day, addDays(day, 1))).find((item) => item.title === title)!;
  if (recurrence) {
    const { uid, calendar, organizer } = await find();
    // Without a recurrence ID, the update addresses the event itself and not one occurrence.
    const uri = { uid, calendar: calendar.uid, recurrenceID: null };
    const update = { uri, recurrence, organizerEmail: organizer.email };
    await world.client.mutate(buildEventUpdate(world.client.cache, update)!);
  }
  // Loaded again because the update above may have turned the event into a series, and the form
  // has to start from that state.
  const event = await find();
  const onSuccess = vi.fn();
  const onError = vi.fn<(error: Error, retry: () => void) => void>();
  const showPopup = vi.fn<(payload: PopupPayload) => void>();
  const hidePopup = vi.fn();
  const popups = { isVisible: false, showPopup, hidePopup, popupRootRef: createRef<HTMLDivElement>() };
  const { result, act } = await renderHook(
    () => {
      const form = useEventFormState();
      // The test that moves one occurrence relies on this to adapt the repetition to the new
      // start.
      useFormRecurrenceEffect(form);
      const save = useSaveEditEventForm({ onSuccess, onError, onCancel: () => {}, isOrganizer });
      return { save, form };
    },
    {
      wrapper: ({ children }) => (
        <world.wrapper>
          <PopupContext value={popups}>
            <EventFormStateProvider initialState={{ eventFormState: getFormStateFromEvent(event) }}>
              {children}
            </EventFormStateProvider>
          </PopupContext>
        </world.wrapper>
      ),
    },
  );
  // Merges only the given fields, so related ones such as `attendees` and `deletedAttendees` have
  // to be passed together. The state becomes a new object, which makes a later retry save it anew
  // instead of resending the old update.
  const change = (fields: Partial<EventFormState>) =>
    act(() => result.current.form.setCurrentFormState((state) => ({ ...state, ...fields })));
  // The hook's `save` returns nothing, so awaiting this doesn't wait for the response. Tests wait
  // with `succeeds` or poll `onError`.
  const save = () => act(() => result.current.save());
  /** Selects the occurrences to change in the popup. */
  const choose = (recurrenceRange: RecurrenceRange) => {
    const [payload] = showPopup.mock.lastCall!;
    if (payload.type !== PopupTypes.EDIT_RECURRENCE_POPUP) throw new Error('Expected EDIT_RECURRENCE_POPUP');
    const { event, handleUpdateEvent } = payload.data;
    // Settles when the save has ended, so `onError` can be checked right after it. The rejection
    // is dropped here because the callback has already received the error.
    return handleUpdateEvent({ event: { ...event, recurrenceRange } }).catch(() => {});
  };
  const retry = () => onError.mock.lastCall![1]();
  const succeeds = () => expect.poll(() => onSuccess.mock.calls.length).toBe(1);
  const countUpdates = () =>
    world.requests.filter(({ operationName }) => operationName === 'UpdateEvent').length;
  // Affects only updates, so the queries that check the result are still answered.
  const loseResponses = (isLost: boolean) => {
    world.server.isResponseLost = ({ operationName }) => isLost && operationName === 'UpdateEvent';
  };
  const { server, client } = world;
  return {
    ...{ event, server, client, change, save, choose, retry, succeeds, onError, showPopup },
    ...{ countUpdates, loseResponses, loadEvents },
  };
}

test('changes made after a lost response are applied to the series that was split off', async () => {
  const form = await setUp('Планёрка', { day: nextWeek });
  await form.change({ title: 'Новая планёрка' });
  await form.save();
  form.loseResponses(true);
  await form.choose(RecurrenceRange.FOLLOWING);
  form.loseResponses(false);

  await form.change({ title: 'Последняя планёрка' });
  // The title has changed since the lost save, so the retry handler starts a new save, which shows
  // a second popup, instead of repeating the request.
  form.retry();
  await expect.poll(() => form.showPopup.mock.calls.length).toBe(2);
  await form.choose(RecurrenceRange.FOLLOWING);
  await form.succeeds();
  const titles = (await form.loadEvents(today, addDays(tomorrow, 30))).map(({ title }) => title);
  expect(titles).toContain('Планёрка');
  expect(titles).toContain('Последняя планёрка');
  // The lost save may have stored this title. It would still be there if the second save had
  // missed the series that was split off.
  expect(titles).not.toContain('Новая планёрка');
});

test('a series that was split by a save that was rejected is not split again', async () => {
  const form = await setUp('Планёрка', { day: nextWeek });
  // Moving only the end back by a day puts it before the start, which gets the save rejected
  // although its range requires a split.
  await form.change({ title: 'Новая планёрка', to: subDays(form.event.to, 1) });
  await form.save();
  await form.choose(RecurrenceRange.FOLLOWING);
  await form.save();
  await form.choose(RecurrenceRange.FOLLOWING);
  expect(form.onError).toHaveBeenCalledTimes(2);
  expect(form.onError.mock.lastCall![0].message).toContain('must end after it starts');

  await form.change({ to: form.event.to });
  await form.save();
  await form.choose(RecurrenceRange.FOLLOWING);
  await form.succeeds();
  const events = await form.loadEvents(today, addDays(tomorrow, 30));
  // Matches both the old and the new title, but not the occurrence named 'Планёрка с директором',
  // which ends differently.
  const standups = events.filter(({ title }) => /планёрка$/i.test(title));
  // One uid belongs to the occurrences before the split and one to those after it. Another split
  // would add a third.
  expect(new Set(standups.map(({ uid }) => uid)).size).toBe(2);
  // If both series covered the same day, two occurrences would share a start and the set would be
  // smaller than the list.
  expect(new Set(standups.map(({ from }) => from.getTime())).size).toBe(standups.length);
});

test.each([
  [RecurrenceRange.FOLLOWING, 'Планёрка с директором'],
  // The other occurrences keep the title of the series.
  [RecurrenceRange.ALL, 'Планёрка'],
])(
  'a series that was split when its new repetition was rejected gets it for %s on the next save',
  async (range, title) => {
    const form = await setUp('Планёрка с директором');
    // Three weekly occurrences fall on tomorrow and 7 and 14 days later, all within the 30 days
    // loaded below. The exact list of three titles therefore also shows that no occurrence of the
    // old repetition is left there.
    const recurrence = makeRecurrence({ freq: RecurrenceFreq.WEEKLY, count: 3 });
    await form.change({ recurrence, to: subDays(form.event.to, 1) });
    await form.save();
    await form.choose(RecurrenceRange.FOLLOWING);
    expect(form.onError).toHaveBeenCalledOnce();

    await form.change({ to: form.event.to });
    await form.save();
    await form.choose(range);
    await form.succeeds();
    const events = await form.loadEvents(tomorrow, addDays(tomorrow, 30));
    const titles = events.map((event) => event.title).filter((name) => name.startsWith('Планёрка'));
    expect(titles).toEqual(['Планёрка с директором', title, title]);
  },
);

test('changes reverted after a lost response are reverted on the server', async () => {
  const form = await setUp('Защита проекта');
  const { title, attendees } = getFormStateFromEvent(form.event);
  const deletedAttendees = attendees.slice(-1).map(({ email }) => email);
  await form.change({ title: 'Защита', attendees: attendees.slice(0, -1), deletedAttendees });
  form.loseResponses(true);
  await form.save();
  await expect.poll(() => form.onError.mock.calls.length).toBe(1);
  form.loseResponses(false);
  // The form equals its initial state again, so comparing the two finds no change. The title and
  // attendees are sent only because `save` adds the fields of the unanswered update.
  await form.change({ title, attendees, deletedAttendees: [] });
  await form.save();
  await form.succeeds();
  const events = await form.loadEvents(tomorrow, addDays(tomorrow, 1));
  // Found by uid, because the title is part of what is checked.
  expect(events.find(({ uid }) => uid === form.event.uid)).toMatchObject({
    title,
    attendeesCount: attendees.length,
  });
});

test('a rejected and reverted change of one occurrence does not rename the series', async () => {
  const form = await setUp('Планёрка с директором');
  await form.change({ title: 'Встреча', to: subDays(form.event.to, 1) });
  await form.save();
  await form.choose(RecurrenceRange.ONE);
  expect(form.onError).toHaveBeenCalledOnce();
  // The opened occurrence has its own title. A refused update adds no fields to the next save, so
  // the reverted title isn't sent. If it were, choosing all occurrences would give this title to
  // the whole series.
  await form.change({ title: form.event.title, to: form.event.to, description: 'Коротко' });
  await form.save();
  await form.choose(RecurrenceRange.ALL);
  await form.succeeds();
  const titles = (await form.loadEvents(today, addDays(tomorrow, 7))).map(({ title }) => title);
  expect(titles).toContain('Планёрка');
});

test('an attendee who was removed elsewhere is not invited again when another one is added', async () => {
  const form = await setUp('Защита проекта');
  const { uid, calendar, organizer } = form.event;
  const { attendees } = getFormStateFromEvent(form.event);
  const removed = attendees.at(-1)!;
  const update = {
    uri: { uid, calendar: calendar.uid, recurrenceID: null },
    deletedAttendees: [removed.email],
    organizerEmail: organizer.email,
  };
  // Bypasses the form, which keeps listing the removed attendee.
  await form.client.mutate(buildEventUpdate(form.client.cache, update)!);
  // Brings the removal into the client's cache, while the form stays on the state it was opened
  // with.
  await form.loadEvents(tomorrow, addDays(tomorrow, 1));

  // Built from the list read before the removal, so it contains both the removed attendee and the
  // new one.
  await form.change({ attendees: [...attendees, makeNoNameAttendee('new@example.com')] });
  await form.save();
  await form.succeeds();
  const events = await form.loadEvents(tomorrow, addDays(tomorrow, 1));
  const saved = getFormStateFromEvent(events.find((event) => event.uid === uid)!);
  const emails = saved.attendees.map(({ email }) => email);
  expect(emails).toContain('new@example.com');
  expect(emails).not.toContain(removed.email);
});

test('one occurrence can be moved alone, although the form has adapted the repetition', async () => {
  // The rule names tomorrow's weekday, so an occurrence moved by one day no longer matches it.
  const weekday = { day: getWeekday(tomorrow), offset: getWeekNum(tomorrow) };
  const recurrence = makeRecurrence({ freq: RecurrenceFreq.MONTHLY, weekdays: [weekday] });
  const form = await setUp('Защита проекта', { recurrence });
  const from = addDays(form.event.from, 1);
  await form.change({ from, to: addDays(form.event.to, 1) });
  await form.save();
  // `hideRange` would mean that the adapted repetition was taken for the user's own change, and a
  // single occurrence couldn't be chosen.
  expect(form.showPopup.mock.lastCall![0].data).not.toHaveProperty('hideRange');
  await form.choose(RecurrenceRange.ONE);
  await form.succeeds();
  // The same weekday position in consecutive months is 28 or 35 days apart, so 40 days reach the
  // next occurrence.
  const events = await form.loadEvents(tomorrow, addDays(tomorrow, 40));
  const [moved, next] = events.filter(({ title }) => title === 'Защита проекта');
  expect(moved!.from).toEqual(from);
  // Had the adapted rule been saved for the series, the next occurrence would be one weekday
  // later.
  expect(getWeekday(next!.from)).toBe(weekday.day);
});

test.each<[string, (state: EventFormState, calendar: EventFormState['calendar']) => Partial<EventFormState>]>(
  [
    ['the calendar', (_, calendar) => ({ calendar })],
    [
      'the attendees',
      ({ attendees }) => ({
        attendees: attendees.slice(0, -1),
        deletedAttendees: attendees.slice(-1).map(({ email }) => email),
      }),
    ],
  ],
)('a change of %s can be retried after a lost response', async (_, makeChange) => {
  const form = await setUp('Защита проекта');
  const { data } = await form.client.query({ query: CalendarsQuery });
  const calendar = data!.calendars.find(({ title }) => title === 'Спорт и здоровье')!;
  const changed = makeChange(getFormStateFromEvent(form.event), calendar);
  await form.change(changed);
  form.loseResponses(true);
  await form.save();
  await expect.poll(() => form.onError.mock.calls.length).toBe(1);
  form.loseResponses(false);
  // The form hasn't changed since the save, so this repeats the same update without going through
  // `save`.
  form.retry();
  await form.succeeds();

  const events = await form.loadEvents(tomorrow, addDays(tomorrow, 1));
  const [saved, ...others] = events.filter(({ title }) => title === 'Защита проекта');
  // A repeated change of the calendar must not leave a second copy of the event in either
  // calendar.
  expect(others).toEqual([]);
  // Merging the change into the initial state lets both rows share the checks: the field that a
  // row doesn't change has to keep its value.
  const expected = { ...getFormStateFromEvent(form.event), ...changed };
  expect(saved!.calendar.uid).toBe(expected.calendar.uid);
  expect(saved!.attendeesCount).toBe(expected.attendees.length);
});

test('two saves at once send one request', async () => {
  const form = await setUp('Защита проекта');
  await form.change({ title: 'Защита' });
  // The second call finds the running save and gets its promise, so `onSuccess` is called once as
  // well.
  await Promise.all([form.save(), form.save()]);
  await form.succeeds();
  expect(form.countUpdates()).toBe(1);
});

test('a server that never responds causes a network error', async () => {
  const form = await setUp('Защита проекта');
  await form.change({ title: 'Защита' });
  form.server.beforeRequest = () => new Promise(() => {});
  // Has to come after `setUp`, which needs real timers to load and render, and before the save, so
  // that the request's timeout is created on the fake clock.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // Restores the timers even if a step before the explicit call below throws.
  onTestFinished(() => void vi.useRealTimers());
  await form.save();
  // Passes a minute without waiting for it. A request timeout longer than that wouldn't fire here.
  await vi.advanceTimersByTimeAsync(60_000);
  vi.useRealTimers();
  await expect.poll(() => form.onError.mock.lastCall?.[0].message).toBe('Network Error');
});

const popupType = PopupTypes.EDIT_RECURRENCE_POPUP;
// Each row holds a name, the event's title, whether the user is its organizer, the change and the
// expected popup. With null, the save has to succeed without one.
test.each<[string, string, boolean, Partial<EventFormState>, object | null]>([
  ['the title of a single event', 'Защита проекта', true, { title: 'Защита' }, null],
  ['a series without changes', 'Йога', true, {}, null],
  ['the reminders of a series', 'Йога', true, { reminders: [] }, null],
  ['the title of a series', 'Йога', true, { title: 'Бег' }, { type: popupType, data: { hideComment: true } }],
  [
    'the repetition of a series',
    'Йога',
    true,
    { recurrence: defaultRecurrence },
    { type: popupType, data: { hideRange: RecurrenceRange.ONE } },
  ],
  ['the attendees of a series', 'Разбор инцидентов', true, { attendees: [] }, { type: popupType }],
  ['the attendees of a series as an invited user', 'Разбор инцидентов', false, { attendees: [] }, null],
])('saving %s only shows a popup if needed', async (_, title, isOrganizer, change, expected) => {
  const day = title === 'Йога' ? addDays(today, 5) : tomorrow;
  const form = await setUp(title, { day, isOrganizer });
  await form.change(change);
  await form.save();
  // A partial match, so a row names only the popup data that matters for it.
  if (expected) expect(form.showPopup.mock.lastCall![0]).toMatchObject(expected);
  else {
    // Waiting for the save first makes the check below meaningful, and shows that a save without
    // changes also reports success.
    await form.succeeds();
    expect(form.showPopup).not.toHaveBeenCalled();
  }
});
