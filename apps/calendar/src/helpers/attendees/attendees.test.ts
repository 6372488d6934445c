/*
 * Checks the reducers for a form's attendees and for the removed e-mails by folding lists of
 * actions over a starting state. `run` starts from the default state, while a direct call of
 * `attendees` continues from an earlier result. Most scenarios begin with `organizedBy`, since
 * attendees can't be added before there is an organizer. Where `toBe` compares states, the reducer
 * has to return the same object, not just an equal one.
 */
import { Access } from '@quillon/calendar-api';
import { beforeEach, expect, test, vi } from 'vitest';
import { formActionCreators } from '../eventForm/formActions';
import { ACCEPT_EVENT_SUCCESS, type AttendeesAction, attendeesActionCreators } from './actions';
import { type AttendeesState, attendees, defaultAttendeesState } from './attendeesReducer';
import { deletedAttendees } from './deletedAttendeesReducer';
import { type FormAttendee, makeNoNameAttendee, makeOrganizer } from './FormAttendee';

// Vitest runs the returned function after each test, so the stub doesn't outlive it. The empty
// object stands for a page on which none of the optional globals are set.
beforeEach(() => {
  vi.stubGlobal('window', {});
  return () => vi.unstubAllGlobals();
});

const {
  createAttendee,
  deleteAttendee,
  fetchFreeBusySuccess,
  resetAttendeeStatus,
  selectAttendee,
  setAttendees,
  setContactsSuccess,
  setLoadedAttendees,
  setUserAndCalendar,
  toggleFreeBusyVisible,
} = attendeesActionCreators;

const run = (...actions: AttendeesAction[]): AttendeesState =>
  actions.reduce(attendees, defaultAttendeesState);
const emails = (list: readonly FormAttendee[]) => list.map(({ email }) => email).join();
/**
 * The user is `me` in each case; the argument just chooses the organizer.
 */
const organizedBy = (email: string) =>
  setUserAndCalendar({ currentUserEmail: 'me', currentCalendarOwner: { email, name: '' } });
const attendee = (email: string, fields: Partial<FormAttendee> = {}) => ({
  ...makeNoNameAttendee(email),
  ...fields,
});

test('an attendee is not added without an organizer, twice, or if they are the organizer', () => {
  expect(run(createAttendee('a'))).toBe(defaultAttendeesState);
  const state = run(organizedBy('me'), createAttendee('a'));
  // The organizer counts too, so one selected attendee gives a count of 2.
  expect(state).toMatchObject({ selected: [{ email: 'a', isEditable: true }], attendeesCount: 2 });
  // The e-mail identifies an attendee, so a different name doesn't make this a new one.
  expect(attendees(state, selectAttendee(attendee('a', { name: 'A' })))).toBe(state);
  expect(attendees(state, createAttendee('me'))).toBe(state);
});

test('a former organizer can be added as an attendee again', () => {
  // Making `b` the organizer takes them off the list, which leaves a count of 1 for the organizer
  // alone.
  const state = run(organizedBy('me'), createAttendee('b'), organizedBy('b'));
  expect([emails(state.selected), state.attendeesCount]).toEqual(['', 1]);
  const back = [organizedBy('me'), createAttendee('b')].reduce(attendees, state);
  expect(emails(back.selected)).toBe('b');
});

test('the user and the organizer are recognised in any letter case', () => {
  const accept: AttendeesAction = { type: ACCEPT_EVENT_SUCCESS, payload: 'accepted' };
  const state = run(organizedBy('host'), createAttendee('Me'), createAttendee('Boss'), accept);
  // `Me` matches the user `me` and takes the response, while `Boss` keeps the initial `free`.
  expect(state.selected.map(({ status }) => status)).toEqual(['accepted', 'free']);
  expect(emails(attendees(state, organizedBy('boss')).selected)).toBe('Me');
});

test('contacts who already are attendees are not suggested', () => {
  const contacts = ['me', 'a', 'b'].map((email) => ({ email, name: email, id: email }));
  const state = run(organizedBy('me'), createAttendee('a'), setContactsSuccess(contacts));
  expect(emails(state.searched.filtered)).toBe('b');
  // Removing `a` brings the contact back in its old place, so the state has to keep the full
  // contact list besides the filtered one.
  expect(emails(attendees(state, deleteAttendee({ email: 'a' })).searched.filtered)).toBe('a,b');
});

const eventInterval = { from: new Date('2021-03-01T10:00Z'), to: new Date('2021-03-01T11:00Z') };
/**
 * By default the busy time overlaps the last half hour of the event, which runs from 10:00 to
 * 11:00.
 */
const busy = (email: string, from = '10:30', to = '12:00') => ({
  email,
  freebusy: [{ from: `2021-03-01T${from}:00Z`, to: `2021-03-01T${to}:00Z` }],
});
/**
 * `before` ends exactly when the event starts, and `after` starts exactly when it ends. Neither
 * overlaps it, so both stay free.
 */
const freeBusy = [
  busy('me'),
  busy('busy'),
  busy('before', '09:00', '10:00'),
  busy('after', '11:00'),
  busy('no'),
];
const makeFreeBusyResponse = (access: Access) => fetchFreeBusySuccess({ freeBusy, eventInterval, access });
const statuses = ({ selected }: AttendeesState) => selected.map(({ status }) => status);

test('free/busy marks attendees as busy, but keeps responses to the invitation until the event moves', () => {
  const state = run(
    setAttendees([
      makeOrganizer({ email: 'me' }),
      ...['busy', 'before', 'after', 'unknown'].map((email) => attendee(email)),
      attendee('no', { status: 'declined' }),
    ]),
    makeFreeBusyResponse(Access.FULL),
  );
  // `unknown` isn't in the response and stays free. `no` is busy as well, but has declined, and
  // that answer takes precedence.
  expect(statuses(state)).toEqual(['busy', 'free', 'free', 'free', 'declined']);
  // The two busy people are the organizer and `busy`; `no` isn't counted.
  expect(state).toMatchObject({ organizer: { status: 'busy' }, visibleBusyCount: 2, isSuggestsShown: true });
  // Resetting drops the old answers, so the same busy times now turn `no` from declined to busy.
  const moved = [resetAttendeeStatus(), makeFreeBusyResponse(Access.FULL)].reduce(attendees, state);
  expect(statuses(moved).at(-1)).toBe('busy');
  // With `busy` hidden, the organizer is the one busy person left in the count.
  const hidden = [toggleFreeBusyVisible('busy'), makeFreeBusyResponse(Access.READ)].reduce(attendees, state);
  expect(hidden).toMatchObject({ visibleBusyCount: 1, freeBusyVisibleCount: 4, isSuggestsShown: false });
});

test('a list that is loaded later keeps the changes that the user has made in the meantime', () => {
  const loaded = ['a', 'b', 'c'].map((email) => attendee(email, { isVirtual: false }));
  const state = run(
    organizedBy('me'),
    setAttendees([makeOrganizer({ email: 'me' }), loaded[0]!]),
    deleteAttendee({ email: 'a' }),
    createAttendee('b'),
    createAttendee('new'),
    createAttendee('gone'),
    deleteAttendee({ email: 'gone' }),
    setLoadedAttendees(loaded),
  );
  // `a` stays removed although the loaded list has it, `c` comes from that list, and `new` follows
  // the loaded attendees. `gone` was added and removed again, so it leaves no trace.
  expect(emails(state.selected)).toBe('b,c,new');
  // `b` was added by hand before the list arrived; the loaded object replaces that unsaved entry.
  expect(state.selected[0]).toBe(loaded[1]);
  expect(state.organizer?.email).toBe('me');
  const cleared = attendees(state, formActionCreators.clearSaved());
  // Clearing the form doesn't change the user or the organizer of the next event.
  expect(cleared).toEqual({ ...defaultAttendeesState, organizer: state.organizer, userEmail: 'me' });
});

test('removed e-mails are listed once, until they are selected again', () => {
  const [remove, choose] = [deleteAttendee({ email: 'a' }), selectAttendee(attendee('a'))];
  // The second removal must not add a duplicate.
  expect([remove, remove].reduce(deletedAttendees, [])).toEqual(['a']);
  expect([remove, choose].reduce(deletedAttendees, [])).toEqual([]);
});
