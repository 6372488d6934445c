/*
 * Tests the edit form's reducers and the two mappers that turn its state into data for saving. The
 * actions run through `appReducer` without any handlers, so nothing is filled in automatically and
 * `openEvent` has to contain each step that a test relies on. The last test calls the `edit`
 * reducer directly.
 */
import { Access, AttendeeStatus } from '@quillon/calendar-api';
import { expect, test } from 'vitest';
import { attendeesActionCreators } from '../../helpers/attendees/actions';
import { makeAttendee } from '../../helpers/attendees/FormAttendee';
import { EditFields } from '../../helpers/eventForm/EditFields';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import { appReducer } from '../appReducer';
import { calendarsActionCreators } from '../calendarChoice/actions';
import type { StoreAction } from '../StoreAction';
import { editActionCreators } from './actions';
import { mapStoreToChangeParams, mapStoreToUpdateEvent } from './mappers';
import { defaultEditEventStore, edit } from './reducer';

const avatarUrl = { getUrl: () => '' };
const organizer = {
  ...makeAttendee({ email: 'me@example.org', name: 'Я', id: 'me' }, avatarUrl),
  isOrganizer: true,
};
/**
 * The name also serves as id and as the local part of the address, so attendees made from
 * different names never coincide.
 */
const makeGuest = (name: string) => makeAttendee({ name, email: `${name}@example.org`, id: name }, avatarUrl);
const [anna, ivan, olga] = [makeGuest('anna'), makeGuest('ivan'), makeGuest('olga')];

const { setAttendees, deleteAttendee, selectAttendee } = attendeesActionCreators;
/**
 * An opened occurrence of a recurring event with an organizer and three guests. It precedes the
 * actions of each test that uses `reduce`, so additions and removals count from this list.
 */
const openEvent: StoreAction[] = [
  formActionCreators.setType('edit'),
  editActionCreators.startEdit({ uid: 'event' }),
  editActionCreators.editRender({
    calendar: 'work',
    recurrenceId: '20200814T173000Z',
    status: AttendeeStatus.NEEDS_ACTION,
    organizer: { email: 'me@example.org', status: AttendeeStatus.ACCEPTED },
    from: new Date(),
    to: new Date(),
  }),
  setAttendees([organizer, anna, ivan, olga]),
];
/**
 * The action with an empty type makes the reducer build its initial state.
 */
const reduce = (...actions: StoreAction[]) =>
  [...openEvent, ...actions].reduce(appReducer, appReducer(undefined, { type: '' }));

test('an update contains the occurrence, and the attendees that the user has added and removed', () => {
  // Three cases at once: anna is removed, ivan is removed and selected again, and olga is
  // untouched. In the update ivan counts as added and not as deleted, and olga appears in neither
  // list.
  const state = reduce(deleteAttendee(anna), deleteAttendee(ivan), selectAttendee(ivan));
  const update = mapStoreToUpdateEvent(state, [EditFields.ATTENDEES]);
  expect(update).toMatchObject({
    uri: { uid: 'event', calendar: 'work', recurrenceID: '2020-08-14T17:30:00.000Z' },
    event: { call: { url: null } },
    attendees: [{ email: ivan.email }],
    deletedAttendees: [anna.email],
    organizerEmail: organizer.email,
    reminders: undefined,
    recurrence: undefined,
  });
  // Without `ATTENDEES` among the updated fields the same changes are left out.
  // `mapStoreToChangeParams` takes no such list and returns everyone who is in the form, including
  // the organizer.
  expect(mapStoreToUpdateEvent(state, [EditFields.TITLE]).attendees).toEqual([]);
  expect(mapStoreToChangeParams(state).attendees).toEqual([
    { email: olga.email, role: 'REQUIRED', is_organizer: false },
    { email: ivan.email, role: 'REQUIRED', is_organizer: false },
    { email: organizer.email, role: 'REQUIRED', is_organizer: true },
  ]);
});

test('newCalendar is set only if another calendar is selected', () => {
  const choose = (value: string) =>
    reduce(calendarsActionCreators.setDefaultCalendar({ text: '', value, color: '', isShared: false }));
  // `openEvent` puts the event into "work", so choosing "work" again isn't a move.
  expect(mapStoreToUpdateEvent(choose('work'), []).newCalendar).toBeUndefined();
  expect(mapStoreToUpdateEvent(choose('home'), []).newCalendar).toBe('home');
});

test('a response is pending until the server has confirmed it, and closing the form resets the event', () => {
  const { acceptEventLoading, acceptEventSuccess, acceptEventError } = editActionCreators;
  const pending = edit(undefined, acceptEventLoading('declined'));
  // An error must leave no trace of the pending response.
  expect(edit(pending, acceptEventError())).toEqual(defaultEditEventStore);
  expect(edit(pending, acceptEventSuccess('declined'))).toMatchObject({
    attendeeStatus: AttendeeStatus.DECLINED,
    pendingAttendeeStatus: null,
  });
  const open = edit(pending, editActionCreators.setAccess(Access.FULL));
  // Compared by identity: the reducer has to return the default object itself, not an equal copy.
  expect(edit(open, formActionCreators.clearSaved())).toBe(defaultEditEventStore);
});
