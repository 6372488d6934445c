/*
 * Runs the attendee epics in a real form store with stubbed services and fake timers. `start`
 * brings a form to a settled state and empties the records, so each test sees just what its own
 * actions cause. Tests then dispatch actions, move the clock past the 50 ms and 500 ms delays, and
 * compare the types of the response actions. Subjects stand for requests whose answers have to
 * arrive at a chosen moment.
 */
import { AttendeeStatus } from '@quillon/calendar-api';
import { NEVER, type Observable, of, Subject, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { defaultUser } from '../../common/user/defaultUser';
import { attendeesActionCreators as creators } from '../../helpers/attendees/actions';
import { makeNoNameAttendee } from '../../helpers/attendees/FormAttendee';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import type { FreeBusy } from '../../helpers/freeBusy/intervals';
import { startFormStore } from '../../testing/startFormStore';
import { dateActionCreators } from '../date/actions';
import { editActionCreators } from '../edit/actions';

const person = (name: string) => makeNoNameAttendee(`${name}@example.org`, { getUrl: () => '' });
const [anna, ivan] = [person('anna'), person('ivan')];
const dates = { from: new Date(2023, 2, 5, 10), to: new Date(2023, 2, 5, 11), fullDay: false };
const { setDateStore } = dateActionCreators;

// The returned function is Vitest's cleanup, which runs after each test.
beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

/** Starts a form with an organizer and a duration of one hour, which has already loaded free/busy data once. */
function start(loadForEvent = vi.fn((): Observable<FreeBusy[]> => of([]))) {
  const search = vi.fn((_text: string): Observable<never[]> => of([]));
  const getSuggestsFor = () => of([]);
  const started = startFormStore({
    freeBusyService: { loadForEvent, getSuggestsFor },
    contactsService: { search },
  });
  const { store, types } = started;
  const currentCalendarOwner = { email: 'me@example.org', name: '' };
  store.dispatch(creators.setUserAndCalendar({ currentCalendarOwner, currentUserEmail: 'me@example.org' }));
  store.dispatch(setDateStore(dates));
  // Setting the organizer and the dates has scheduled free/busy requests. They have to finish
  // here, before the records are emptied, or they would count in the test.
  vi.runAllTimers();
  loadForEvent.mockClear();
  // Empties the array in place, because the store's setup and `takeResponseTypes` share it.
  types.length = 0;
  const isResponseType = (type: string) => /FREE_BUSY|SUGGESTS|CONTACTS/.test(type);
  return {
    ...started,
    loadForEvent,
    search,
    // `splice(0)` also empties the record, so each call returns just the types added since the
    // previous call.
    takeResponseTypes: () => types.splice(0).filter(isResponseType),
  };
}

const [success, failure, suggests] = ['FREE_BUSY_SUCCESS', 'FREE_BUSY_ERROR', 'SET_SUGGESTS'].map(
  (name) => `@create/attendees/${name}`,
);

test('free/busy data is requested 50 ms after an attendee is added, and only the latest response counts', () => {
  const requests: Subject<FreeBusy[]>[] = [];
  const { store, loadForEvent, takeResponseTypes } = start();
  // Gives each call its own subject, so that older and newer requests can be answered separately.
  loadForEvent.mockImplementation(() => {
    const request = new Subject<FreeBusy[]>();
    requests.push(request);
    return request;
  });
  store.dispatch(creators.selectAttendee(anna));
  vi.advanceTimersByTime(10);
  store.dispatch(creators.selectAttendee(ivan));
  vi.advanceTimersByTime(40);
  // Anna was added at 0 ms and Ivan at 10 ms. It is now 50 ms, so only Anna's request has been
  // sent; Ivan's follows at 60 ms.
  expect(loadForEvent).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(10);
  expect(loadForEvent).toHaveBeenLastCalledWith(dates.from, [anna.email, ivan.email, 'me@example.org']);
  // Answers both requests, oldest first. The second one has replaced the first, so just one pair
  // of actions follows.
  for (const request of requests) request.next([]);
  expect(requests).toHaveLength(2);
  expect(takeResponseTypes()).toEqual([success, suggests]);

  // An event without a duration sends no request, and doesn't cancel the pending one.
  store.dispatch(creators.selectAttendee(person('olga')));
  vi.advanceTimersByTime(50);
  // With `to` equal to `from`, the event has no duration. Olga's request, the third, is still
  // waiting and must remain subscribed.
  store.dispatch(setDateStore({ ...dates, to: dates.from }));
  vi.advanceTimersByTime(50);
  requests[2]?.next([]);
  expect(takeResponseTypes()).toEqual([success, suggests]);
});

test('free/busy data goes to the form that has requested it', () => {
  const request = new Subject<FreeBusy[]>();
  const { store, loadForEvent, takeResponseTypes } = start();
  // Only the first request stays open. Later ones use the default stub, which answers at once.
  loadForEvent.mockReturnValueOnce(request);
  store.dispatch(creators.selectAttendee(anna));
  vi.advanceTimersByTime(50);
  store.dispatch(formActionCreators.setType('edit'));
  store.dispatch(setDateStore(dates));
  vi.advanceTimersByTime(50);
  expect(takeResponseTypes()).toEqual([success, suggests]);
  // The new event's answer arrives while the edit form is shown, so it is held back until the type
  // is `create` again.
  request.next([]);
  expect(takeResponseTypes()).toEqual([]);
  store.dispatch(formActionCreators.setType('create'));
  expect(takeResponseTypes()).toEqual([success, suggests]);
});

test('found contacts go to the form in which the user has typed, unless it was closed', () => {
  const { store, search, takeResponseTypes } = start();
  const found = ['@create/attendees/SET_CONTACTS_SUCCESS'];
  store.dispatch(creators.setAttendeesInputValue('ann'));
  store.dispatch(formActionCreators.setType('edit'));
  store.dispatch(creators.setAttendeesInputValue('iv'));
  vi.advanceTimersByTime(500);
  // Each form has its own debounce. With a shared one, typing "iv" would have cancelled the search
  // for "ann".
  expect(search.mock.calls).toEqual([['ann'], ['iv']]);
  expect(takeResponseTypes()).toEqual(found);
  store.dispatch(formActionCreators.setType('create'));
  expect(takeResponseTypes()).toEqual(found);

  const late = new Subject<never[]>();
  search.mockReturnValueOnce(late);
  store.dispatch(creators.setAttendeesInputValue('anna'));
  vi.advanceTimersByTime(500);
  // Closing the form while the search is running drops its result for good, unlike a mere switch
  // to the other form.
  store.dispatch(formActionCreators.clickClose());
  late.next([]);
  expect(takeResponseTypes()).toEqual([]);
});

test('free/busy data and contacts can be requested again after a failure', () => {
  const { store, loadForEvent, search, takeResponseTypes } = start();
  loadForEvent.mockReturnValueOnce(throwError(() => new Error('offline')));
  search.mockReturnValueOnce(throwError(() => new Error('offline')));
  // Adding an attendee also empties the input, which starts a contact search 500 ms later. Each
  // round therefore gives a free/busy response first and a contacts response after it: Anna's
  // round fails, Ivan's succeeds.
  for (const attendee of [anna, ivan]) {
    store.dispatch(creators.selectAttendee(attendee));
    vi.runAllTimers();
  }
  const found = ['SET_CONTACTS_ERROR', 'SET_CONTACTS_SUCCESS'].map((name) => `@create/attendees/${name}`);
  expect(takeResponseTypes()).toEqual([failure, found[0], success, suggests, found[1]]);
});

test('contacts are searched once the user stops typing', () => {
  const { store, search } = start();
  // The texts are entered at 0, 499 and 998 ms, each 1 ms before the previous search would start.
  // The only search starts at 1498 ms.
  for (const text of ['a', 'an', 'ann']) {
    store.dispatch(creators.setAttendeesInputValue(text));
    vi.advanceTimersByTime(499);
  }
  expect(search).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(search.mock.calls).toEqual([['ann']]);
});

test('responses to an invitation are shown until the dates of that event change', () => {
  const { store, loadForEvent, user } = start();
  // `init` has to come before `editRender`: it makes the epic start waiting anew, so the dates of
  // the event being opened don't reset the responses.
  const open = () => {
    store.dispatch(formActionCreators.setType('edit'));
    store.dispatch(formActionCreators.init());
    const organizer = { email: 'me@example.org', status: AttendeeStatus.ACCEPTED };
    const attendees = [{ email: anna.email, status: AttendeeStatus.DECLINED }];
    store.dispatch(editActionCreators.editRender({ ...dates, calendar: 'work', organizer, attendees }));
  };
  const getStatus = () => store.getState().form.forms.edit.attendees.selected[0]?.status;
  user.next(defaultUser);
  open();
  expect(getStatus()).toBe('declined');
  vi.runAllTimers();
  // The dates are the same as before. The action alone counts as a change once free/busy data has
  // arrived.
  store.dispatch(setDateStore(dates));
  expect(getStatus()).toBe('free');

  // The second opening gets no free/busy answer. Its responses would be reset here if the epic
  // were still listening for the first event.
  loadForEvent.mockReturnValue(NEVER);
  open();
  expect(getStatus()).toBe('declined');
});
