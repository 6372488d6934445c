/*
 * Checks that one form leads to one stored event, whatever happens to the requests. The test
 * server can fail before a request, execute it and lose the response, or answer with an error. A
 * test typically breaks the server, calls `create`, repairs the server, changes the form and calls
 * the `retry` that `onError` received. It then compares what is stored with the form's latest
 * state.
 */
import { CalendarsQuery, type Event, FetchEventsQuery } from '@quillon/calendar-api';
import { addHours, startOfDay } from 'date-fns';
import { expect, onTestFinished, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { makeNoNameAttendee } from '../../helpers/attendees/FormAttendee';
import { type EventFormState, getDefaultFormState } from '../../helpers/eventForm/EventFormState';
import { createTestWorld } from '../../testing/testWorld';
import { wrapForm } from '../../testing/wrapForm';
import { useEventFormState } from '../state/EventFormStateProvider';
import { useCreateEvent } from './useCreateEvent';

/**
 * Renders the hook and the form state in one component, so that changes to the form reach the next
 * `create` or retry. The form starts with a valid event from 9 to 10 o'clock today in the default
 * calendar.
 */
async function setUp() {
  const world = createTestWorld();
  const { data } = await world.client.query({ query: CalendarsQuery });
  const calendar = data!.calendars.find(({ isDefault }) => isDefault)!;
  const from = addHours(startOfDay(new Date()), 9);
  const eventFormState = {
    ...getDefaultFormState(),
    title: 'Новая встреча',
    from,
    to: addHours(from, 1),
    calendar: { ...getDefaultFormState().calendar, uid: calendar.uid },
  };
  const onSuccess = vi.fn();
  const onError = vi.fn<(error: Error, retry: () => void) => void>();
  const { result, act } = await renderHook(
    () => ({ create: useCreateEvent({ onSuccess, onError }), form: useEventFormState() }),
    {
      wrapper: wrapForm(world.wrapper, eventFormState),
    },
  );
  // Reads from the server, not from the cache. The prefix matches the original title and the
  // extended one, so a duplicate under either title shows up as a second event.
  const findStored = async () => {
    const { data } = await world.client.query({
      query: FetchEventsQuery,
      variables: { from, to: addHours(from, 1) },
      fetchPolicy: 'no-cache',
    });
    return (data!.events as Event[]).filter(({ title }) => title.startsWith('Новая встреча'));
  };
  // Wrapped in `act` and awaited, so the hook has rendered with the new state before a test
  // retries.
  const change = (changes: Partial<EventFormState>) =>
    act(() => result.current.form.setCurrentFormState((state) => ({ ...state, ...changes })));
  const type = (title: string) => change({ title });
  /** Selects another calendar. Returns its uid. */
  const changeCalendar = async () => {
    // Of the same type as the default calendar, but with another uid.
    const other = data!.calendars.find(({ uid, type }) => uid !== calendar.uid && type === calendar.type)!;
    await change({ calendar: { ...eventFormState.calendar, uid: other.uid } });
    return other.uid;
  };
  // Counts what was sent, not what was stored.
  const countCreations = () =>
    world.requests.filter(({ operationName }) => operationName === 'CreateEvent').length;
  return { ...world, result, onSuccess, onError, findStored, change, type, changeCalendar, countCreations };
}

test('two calls for one form send one request', async () => {
  const { result, onSuccess, findStored, countCreations } = await setUp();
  // Both calls come from the same render, so a guard that relies on a state update between them
  // would let the second one through.
  await Promise.all([result.current.create(), result.current.create()]);
  expect(onSuccess).toHaveBeenCalledOnce();
  expect(countCreations()).toBe(1);
  // An array in `toMatchObject` must have the same length, so this also proves that there is just
  // one event. The uid is in upper case, as `mapToCreateMutation` makes it.
  expect(await findStored()).toMatchObject([{ uid: expect.stringMatching(/^[0-9A-F-]{36}$/) }]);
});

test("a retry saves the form's current state with a new uid", async () => {
  const { result, onSuccess, onError, findStored, type, server, requests } = await setUp();
  // Fails before the server executes the request, so nothing is stored and the retry may create
  // the event under a new uid.
  server.beforeRequest = async () => {
    throw new Error('Network Error');
  };
  await result.current.create();
  expect(onError).toHaveBeenCalledOnce();
  const [error, retry] = onError.mock.calls[0]!;
  expect(error.message).toBe('Network Error');

  await type('Новая встреча, дополнено');
  server.beforeRequest = async () => undefined;
  // Returns nothing to wait for, hence the poll below.
  retry();
  await expect.poll(() => onSuccess.mock.calls.length).toBe(1);
  expect(await findStored()).toMatchObject([{ title: 'Новая встреча, дополнено' }]);
  const uids = requests
    .filter(({ operationName }) => operationName === 'CreateEvent')
    .map(({ variables }) => (variables.input as { uid: string }).uid);
  expect(new Set(uids).size).toBe(2);
});

test('an event that was submitted offline before the calendars were loaded can be saved later', async () => {
  const { result, onSuccess, onError, findStored, change, server } = await setUp();
  const { calendar } = result.current.form.currentFormState;
  // The default state has no loaded calendar yet. The real one is put back before the retry, which
  // must use it instead of the one first submitted.
  await change({ calendar: getDefaultFormState().calendar });
  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  // Restores the getter even if an expectation fails, so later tests don't run offline.
  onTestFinished(() => onLine.mockRestore());
  server.beforeRequest = async () => {
    throw new Error('Network Error');
  };
  await result.current.create();

  server.beforeRequest = async () => undefined;
  await change({ calendar });
  onError.mock.lastCall![1]();
  await expect.poll(() => onSuccess.mock.calls.length).toBe(1);
  expect(await findStored()).toHaveLength(1);
});

test('after a lost response and a server error, a retry updates the created event', async () => {
  const { result, onSuccess, onError, findStored, type, server, countCreations } = await setUp();
  // The server executes the creation but the client gets no response, so the event exists although
  // `create` reports an error.
  server.isResponseLost = ({ operationName }) => operationName === 'CreateEvent';
  await result.current.create();
  expect(onSuccess).not.toHaveBeenCalled();

  const { execute } = server;
  // Answers every operation with an error, so the first retry can't find out whether the event
  // exists. It must not forget that it might.
  server.execute = async () => ({ status: 200, body: { data: null, errors: [{ message: 'internal' }] } });
  onError.mock.calls[0]![1]();
  await expect.poll(() => onError.mock.calls.length).toBe(2);
  server.execute = execute;

  await type('Новая встреча, дополнено');
  onError.mock.calls[1]![1]();
  await expect.poll(() => onSuccess.mock.calls.length).toBe(1);
  // Counts over the whole test: neither of the retries may send a second creation.
  expect(countCreations()).toBe(1);
  expect(await findStored()).toMatchObject([{ title: 'Новая встреча, дополнено' }]);
});

test('an event is created once, even if a retry has moved it to another calendar without a response', async () => {
  const { result, onSuccess, onError, findStored, changeCalendar, server } = await setUp();
  // Lookups still get through. The client can find the event, but isn't told whether its creation
  // or its move succeeded.
  server.isResponseLost = ({ operationName }) => operationName !== 'FetchEvent';
  await result.current.create();
  const uid = await changeCalendar();
  onError.mock.lastCall![1]();
  // The first error came from `create`, the second from the retry whose move was stored without a
  // response.
  await expect.poll(() => onError.mock.calls.length).toBe(2);

  server.isResponseLost = () => false;
  onError.mock.lastCall![1]();
  await expect.poll(() => onSuccess.mock.calls.length).toBe(1);
  // A lookup limited to the first calendar would miss the moved event. The one match proves that
  // no second event was created.
  expect(await findStored()).toMatchObject([{ calendar: { uid } }]);
});

test.each([false, true])(
  'changes that a retry has saved without a response can be undone (calendar changed: %s)',
  async (movesEvent) => {
    const { result, onSuccess, onError, findStored, change, changeCalendar, server } = await setUp();
    const { title, calendar } = result.current.form.currentFormState;
    // The creation and the later update are both stored, while the client sees both fail.
    server.isResponseLost = ({ operationName }) => operationName !== 'FetchEvent';
    await result.current.create();
    await change({ title: 'Новая встреча, дополнено' });
    if (movesEvent) await changeCalendar();
    onError.mock.lastCall![1]();
    await expect.poll(() => onError.mock.calls.length).toBe(2);

    server.isResponseLost = () => false;
    // Equals the first submission again, whereas the server holds the changed values. A retry that
    // compared the form only with that submission would find nothing to save.
    await change({ title, calendar });
    onError.mock.lastCall![1]();
    await expect.poll(() => onSuccess.mock.calls.length).toBe(1);
    expect(await findStored()).toMatchObject([{ title, calendar: { uid: calendar.uid } }]);
  },
);

test('a guest whom the server refuses is reported on each retry, even if the event has moved', async () => {
  const { result, onSuccess, onError, change, changeCalendar, server } = await setUp();
  server.isResponseLost = ({ operationName }) => operationName === 'CreateEvent';
  await result.current.create();
  // The text is not an e-mail address, so the server refuses this guest.
  await change({ attendees: [makeNoNameAttendee('no address')] });
  await changeCalendar();
  // The first error came from `create`, so the retries bring the total to 2 and then 3. Successes
  // are added so that a wrong one ends the wait and fails the expectation below.
  for (const count of [2, 3]) {
    onError.mock.lastCall![1]();
    await expect.poll(() => onError.mock.calls.length + onSuccess.mock.calls.length).toBe(count);
  }
  expect(onSuccess).not.toHaveBeenCalled();
});

test('a guest who was removed without a response can be added again', async () => {
  const { result, onSuccess, onError, findStored, change, server } = await setUp();
  const guest = makeNoNameAttendee('p.kozlov@example.com');
  server.isResponseLost = ({ operationName }) => operationName !== 'FetchEvent';
  await change({ attendees: [guest] });
  await result.current.create();
  // The removed guest is also listed in `deletedAttendees`, and the server stores the removal
  // although its response is lost.
  await change({ attendees: [], deletedAttendees: [guest.email] });
  onError.mock.lastCall![1]();
  await expect.poll(() => onError.mock.calls.length).toBe(2);

  server.isResponseLost = () => false;
  // The guest was part of the first submission too, so only a comparison with the server's current
  // state shows that they have to be added again.
  await change({ attendees: [guest], deletedAttendees: [] });
  onError.mock.lastCall![1]();
  await expect.poll(() => onSuccess.mock.calls.length).toBe(1);
  // The organizer counts as well, so 2 means that the guest is back.
  expect(await findStored()).toMatchObject([{ attendeesCount: 2 }]);
});

/** Executes each creation twice. The server refuses the second one, and the client only gets that response. */
function resendCreations(server: ReturnType<typeof createTestWorld>['server']) {
  const { execute } = server;
  server.execute = async (request) => {
    // Drops the first result. The second execution has the same uid, so the server refuses it as
    // existing.
    if (request.operationName === 'CreateEvent') await execute(request);
    return execute(request);
  };
}

test('an event is created once, even if the browser has sent the request twice', async () => {
  const { result, onSuccess, findStored, server } = await setUp();
  resendCreations(server);
  await result.current.create();
  // The client receives a refusal, yet has to report success, because the event under its uid is
  // stored.
  expect(onSuccess).toHaveBeenCalledOnce();
  expect(await findStored()).toHaveLength(1);
});

test('an event is created once, even if the connection is lost after the second request was refused', async () => {
  const { result, onSuccess, onError, findStored, server } = await setUp();
  resendCreations(server);
  // The client can't check whether the refused event is its own, so it reports the refusal itself.
  server.isResponseLost = ({ operationName }) => operationName === 'FetchEvent';
  await result.current.create();
  expect(onError.mock.lastCall?.[0].message).toBe('event already exists');

  server.isResponseLost = () => false;
  // Now the lookup gets a response, and the retry must find the stored event instead of creating
  // another.
  onError.mock.lastCall![1]();
  await expect.poll(() => onSuccess.mock.calls.length).toBe(1);
  expect(await findStored()).toHaveLength(1);
});

test('a refusal is reported even if the server never tells whether the event exists', async () => {
  const { result, onError, server, requests } = await setUp();
  server.execute = async () => ({ status: 200, body: { data: null, errors: [{ message: 'internal' }] } });
  // A lookup gets a promise that never settles, while the other requests go on to the error above.
  server.beforeRequest = async ({ operationName }) =>
    operationName === 'FetchEvent' ? new Promise(() => {}) : undefined;
  // Only these two functions are faked, so the clock and the other timers stay real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const creation = result.current.create();
  // Waits until the lookup has been sent. Advancing the time earlier could miss a timeout that
  // hasn't been set yet.
  await expect.poll(() => requests.at(-1)?.operationName).toBe('FetchEvent');
  // The lookup must be given up within 10 seconds, or the next line would wait forever.
  await vi.advanceTimersByTimeAsync(10_000);
  await creation;
  // The message is that of the refused creation, not of the lookup that timed out.
  expect(onError.mock.lastCall?.[0].message).toBe('internal');
});

test('a server that never responds causes a network error', async () => {
  const { result, onError, server } = await setUp();
  server.beforeRequest = () => new Promise(() => {});
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const creation = result.current.create();
  // Must cover all the timeouts that one attempt goes through, since `creation` settles only after
  // the last one.
  await vi.advanceTimersByTimeAsync(60_000);
  await creation;
  // A timeout looks the same to the caller as a lost connection.
  expect(onError.mock.lastCall?.[0].message).toBe('Network Error');
});
