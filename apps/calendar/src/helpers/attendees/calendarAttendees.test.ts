/*
 * Tests the picker for sharing a calendar by sending actions through its reducer, and the
 * conversion of calendar members to the picker's format. The first test is one sequence, in which
 * each expectation depends on the steps before it.
 */
import { Access, AttendeeStatus } from '@quillon/calendar-api';
import { beforeEach, expect, test, vi } from 'vitest';
import {
  attendeesDefaultState,
  type CalendarAttendeesState,
  getActions,
  reducer,
} from './calendarAttendeesReducer';
import { getOwnerEmail, mapAttendeeToFormAttendee } from './calendarMembers';
import { type FormAttendee, makeNoNameAttendee } from './FormAttendee';

beforeEach(() => {
  // The default avatar builder reads `window.AVATAR_URL`, which would throw where no `window`
  // exists. Vitest runs the returned function after each test.
  vi.stubGlobal('window', {});
  return () => vi.unstubAllGlobals();
});

const emails = (list: readonly FormAttendee[]) => list.map(({ email }) => email).join();
const people = (...list: string[]) => list.map((email) => makeNoNameAttendee(email));

test('members are listed once, and neither they nor the owner are suggested', () => {
  let state: CalendarAttendeesState = { ...attendeesDefaultState, search: 'a' };
  const actions = getActions((action) => {
    state = reducer(state, action);
  });
  const describe = () => `${emails(state.selected)} | ${emails(state.suggests)} | ${state.search}`;

  actions.setOwnerEmail('owner');
  actions.setAttendees(people('a', 'b', 'a'));
  // `Owner` stays in the suggestions, because this reducer compares e-mails exactly.
  actions.setSuggests(people('owner', 'Owner', 'a', 'c', 'd'));
  expect(describe()).toBe('a,b | Owner,c,d | a');
  actions.setSearch('c');
  actions.addAttendee(makeNoNameAttendee('c'));
  expect(describe()).toBe('a,b,c | Owner,d | ');
  const [first] = state.selected;
  // The repeated e-mail must not replace the first entry, so the name `A` is dropped.
  actions.addAttendee({ ...makeNoNameAttendee('a'), name: 'A' });
  expect([describe(), state.selected[0]]).toEqual(['a,b,c | Owner,d | ', first]);
  // Removing `a` doesn't put it back among the suggestions.
  actions.deleteAttendee({ email: 'a' });
  expect(describe()).toBe('b,c | Owner,d | ');
});

test('members are converted to attendees of the picker, the owner to its organizer', () => {
  const members = [
    { user: { email: 'a', name: '' }, access: Access.READ },
    { user: { email: 'b', name: 'B' }, access: Access.FULL, status: AttendeeStatus.NEEDS_ACTION },
  ];
  // The id joins e-mail and name, so `b` and `B` give `bB`. A member without a status counts as
  // `free`.
  expect(mapAttendeeToFormAttendee(members)).toMatchObject([
    { id: 'a', name: 'a', status: 'free', isOrganizer: false },
    { id: 'bB', name: 'B', status: 'needs-action', isOrganizer: true },
  ]);
  expect([getOwnerEmail(members), getOwnerEmail([])]).toEqual(['b', undefined]);
});
