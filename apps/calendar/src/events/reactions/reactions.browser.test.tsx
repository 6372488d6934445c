/*
 * Tests the reaction buttons from a click to the request that the test server receives.
 * `renderReactions` supplies the providers and records requests and popups. The table covers which
 * input each kind of event sends and whether a popup comes first. The later tests cover retries,
 * the order of requests, and the reminders that an answered event takes from its calendar.
 */
import {
  AttendeeStatus,
  CalendarsQuery,
  INBOX_EVENT_QUERY,
  RecurrenceRange,
  UpdateCalendarMutation,
} from '@quillon/calendar-api';
import type { ComponentProps, ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { render, renderHook } from 'vitest-browser-react';
import { registerEventsLoader } from '../../common/graphql/reloadEvents';
import type { PopupPayload } from '../../hooks/popup/PopupData';
import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { PopupContext } from '../../hooks/popup/usePopup';
import { createTestWorld } from '../../testing/testWorld';
import { buildValues } from '../../utils/buildOptions';
import { App } from '../../utils/source';
import { EventReactButtons } from './EventReactButtons';
import { EventReactions } from './EventReactions';
import { useSetRemindersFromCalendar } from './useSetRemindersFromCalendar';

const { ACCEPTED, DECLINED, NEEDS_ACTION, TENTATIVE } = AttendeeStatus;

// The project is a global value that the table's cases change, so it is set back to the touch
// client for the next test.
afterEach(() => {
  buildValues.project = App.TOUCH;
});

async function renderReactions(
  reactions: ReactNode,
  handlePopup: (payload: PopupPayload) => void = () => {},
) {
  const world = createTestWorld();
  const actions: string[] = [];
  // The reducer keeps no state, so components can dispatch without the real form store.
  const store = createStore((_state: null | undefined, { type }: { type: string }) => {
    actions.push(type);
    return null;
  });
  // No popup is drawn. `showPopup` passes its payload to `handlePopup`, which can answer in the
  // user's place.
  const popup = {
    isVisible: false,
    showPopup: vi.fn(handlePopup),
    hidePopup: vi.fn(),
    popupRootRef: { current: null },
  };
  const screen = await render(
    <PopupContext value={popup}>
      <Provider store={store}>{reactions}</Provider>
    </PopupContext>,
    { wrapper: world.wrapper },
  );
  // Without `exact`, "Иду" would also match the button "Не иду", because text is otherwise matched
  // as a substring regardless of case.
  const press = (text: string) => screen.getByText(text, { exact: true }).click();
  // Filters the requests anew at each call, so that the result can be polled.
  const sent = (operation: string) =>
    world.requests
      .filter(({ operationName }) => operationName === operation)
      .map(({ variables }) => variables);
  return { ...world, screen, press, sent, popup, actions };
}

/**
 * Expected in the inputs of accepting and tentative responses that no popup preceded. The
 * declining cases don't have `setDefaultReminders`.
 */
const defaultInput = { comment: null, setDefaultReminders: false };

// `row` overrides the default props, and `popupInput` is what the user would have entered in the
// popup. Without a popup, `isVirtual` decides the range: false sends ONE, while true leaves it
// undefined, which arrives as null.
test.each<{
  name: string;
  project?: App;
  row: Partial<ComponentProps<typeof EventReactButtons>>;
  press: string;
  popup?: object;
  popupInput?: [RecurrenceRange | undefined, string];
  input: object;
}>([
  {
    name: 'the response to an occurrence that was changed alone applies only to that occurrence',
    row: { status: NEEDS_ACTION, recurrenceId: '20201122T080000Z', isVirtual: false },
    press: 'Иду',
    input: {
      recurrenceID: '2020-11-22T08:00:00.000Z',
      status: ACCEPTED,
      recurrenceRange: RecurrenceRange.ONE,
      ...defaultInput,
    },
  },
  {
    name: 'the first response to a series is sent without a popup',
    row: { status: NEEDS_ACTION, recurrenceId: '20201122T080000Z', isVirtual: true },
    press: 'Может быть',
    input: {
      recurrenceID: '2020-11-22T08:00:00.000Z',
      status: TENTATIVE,
      recurrenceRange: null,
      ...defaultInput,
    },
  },
  {
    name: 'the touch client declines without a popup',
    row: { status: NEEDS_ACTION, recurrenceId: null, isVirtual: false },
    press: 'Не иду',
    input: { recurrenceID: null, status: DECLINED, recurrenceRange: RecurrenceRange.ONE },
  },
  {
    name: 'the web client asks for a comment before it declines',
    project: App.WEB,
    row: { status: ACCEPTED, recurrenceId: null, isVirtual: false },
    press: 'Не иду',
    popup: { type: PopupTypes.DECLINE_COMMENT_POPUP },
    popupInput: [undefined, 'Болею'],
    input: { recurrenceID: null, status: DECLINED, recurrenceRange: null, comment: 'Болею' },
  },
  {
    name: 'changing the response to a series asks which occurrences it applies to',
    row: { status: ACCEPTED, recurrenceId: '20201122T080000Z', isVirtual: true },
    press: 'Не иду',
    popup: {
      type: PopupTypes.REACT_EVENT_RECURRENCE_POPUP,
      data: { recurrenceTypeText: 'Отклонение события', withComment: false },
    },
    popupInput: [RecurrenceRange.ALL, ''],
    input: {
      recurrenceID: '2020-11-22T08:00:00.000Z',
      status: DECLINED,
      recurrenceRange: RecurrenceRange.ALL,
      comment: '',
    },
  },
])('$name', async ({ project = App.TOUCH, row, press, popup, popupInput = [undefined, ''], input }) => {
  buildValues.project = project;
  const view = await renderReactions(
    <EventReactButtons
      uid="EVENT"
      calendarUid="CALENDAR"
      status={NEEDS_ACTION}
      useOldAccept={false}
      isReactPopups
      onError={() => {}}
      {...row}
    />,
    ({ data }) => {
      // Confirms the popup as soon as it is requested. Payloads without this handler are left
      // unanswered.
      if ('handleReactEvent' in data) data.handleReactEvent(...popupInput);
    },
  );
  await view.press(press);
  // The strict comparison of the whole list also fails on a second request or an extra field in
  // the input.
  await expect
    .poll(() => view.sent('ReactEvent'))
    .toStrictEqual([{ input: { uid: 'EVENT', calendar: 'CALENDAR', ...input } }]);
  // Each call has one argument, so `flat` gives the list of payloads. An expected empty list fails
  // if any popup was shown, and a partial match allows the handler to be left out of `data`.
  expect(view.popup.showPopup.mock.calls.flat()).toMatchObject(popup ? [popup] : []);
});

const row = { uid: 'EVENT', status: NEEDS_ACTION, pendingStatus: undefined, setPendingStatus: vi.fn() };

test('after a failure no button is marked, and a retry only sends what has not been received', async () => {
  const onError = vi.fn<(error: Error, retry: () => Promise<void>) => void>();
  // Both mocks fail once and then succeed, so three attempts are needed: the first fails in
  // `accept`, the second in `updateEvent`, and the third completes.
  const accept = vi.fn().mockRejectedValueOnce(new Error('Network Error')).mockResolvedValue(undefined);
  const updateEvent = vi.fn().mockRejectedValueOnce(new Error('Network Error')).mockResolvedValue(undefined);
  const onSuccess = vi.fn();
  const reactions = { accept, decline: vi.fn(), maybe: vi.fn(), updateEvent, onSuccess, onError };
  const { press } = await renderReactions(<EventReactions {...row} {...reactions} />);
  await press('Иду');
  expect(onError).toHaveBeenCalledOnce();
  expect(updateEvent).not.toHaveBeenCalled();
  // The closing undefined is what removes the progress mark after the failure.
  expect(row.setPendingStatus.mock.calls).toEqual([[ACCEPTED], [undefined]]);

  // The second argument of `onError` is the retry. It sends the response again because the first
  // attempt never got through, and then `updateEvent` fails.
  await onError.mock.lastCall?.[1]();
  expect([accept.mock.calls.length, updateEvent.mock.calls.length]).toEqual([2, 1]);
  expect(onSuccess).not.toHaveBeenCalled();

  // This is the retry from the second failure, which knows that the response was sent. `accept`
  // therefore stays at 2 calls while `updateEvent` goes from 1 to 2.
  await onError.mock.lastCall?.[1]();
  expect([accept.mock.calls.length, updateEvent.mock.calls.length]).toEqual([2, 2]);
  expect(onSuccess).toHaveBeenCalledExactlyOnceWith(ACCEPTED);
});

test('repeated taps send one response, and different responses are sent in order', async () => {
  const view = await renderReactions(
    <EventReactButtons
      uid="EVENT"
      calendarUid="CALENDAR"
      status={NEEDS_ACTION}
      useOldAccept={false}
      onError={() => {}}
    />,
  );
  // Replaced for each request, so a call releases the request that was held last.
  let respond = () => {};
  view.server.beforeRequest = () =>
    new Promise<void>((resolve) => {
      respond = resolve;
    });
  await view.press('Иду');
  // Ignored, because the button is already pending.
  await view.press('Иду');
  // Another button still accepts a click, but its request has to wait until the first one has
  // ended.
  await view.press('Не иду');
  const statuses = () => view.sent('ReactEvent').map(({ input }) => (input as { status: string }).status);
  await expect.poll(statuses).toEqual([ACCEPTED]);
  respond();
  await expect.poll(statuses).toEqual([ACCEPTED, DECLINED]);
  // Releases the held decline, so that no request is left waiting when the test ends.
  respond();
});

test('an answered invitation gets the reminders of its calendar, if that has any; events are reloaded', async () => {
  const { client, wrapper, requests } = createTestWorld();
  const { data } = await client.query({ query: CalendarsQuery });
  const { data: inbox } = await client.query({ query: INBOX_EVENT_QUERY, variables: { firstAttendees: 2 } });
  // Relies on the test data having an event in the inbox whose calendar is in the list of
  // calendars.
  const { uid, calendar } = inbox!.inbox.events.connection.edges[0]!.node;
  const { reminders } = data!.calendars.find((one) => one.uid === calendar.uid)!;
  const { result } = await renderHook(() => useSetRemindersFromCalendar({ uid, calendarUid: calendar.uid }), {
    wrapper,
  });
  const reload = vi.fn(async () => {});
  // Registering returns the function that undoes it, so the loader doesn't stay for other tests.
  onTestFinished(registerEventsLoader(reload));
  const countUpdates = () =>
    requests.filter(({ operationName }) => operationName === 'UpdateReminders').length;
  await result.current.setRemindersFromCalendar();
  expect(requests.at(-1)?.variables).toEqual({
    input: {
      event: uid,
      calendar: calendar.uid,
      reminders: reminders.map(({ type, interval }) => ({ type, interval })),
    },
  });
  expect(countUpdates()).toBe(1);
  expect(reload).toHaveBeenCalledTimes(1);

  // With the calendar's reminders emptied, the second call must send no update but still reload
  // the events: updates stay at 1 and reloads reach 2.
  await client.mutate({
    mutation: UpdateCalendarMutation,
    variables: { uid: calendar.uid, calendar: { reminders: [] } },
  });
  await result.current.setRemindersFromCalendar();
  expect(countUpdates()).toBe(1);
  expect(reload).toHaveBeenCalledTimes(2);
});
