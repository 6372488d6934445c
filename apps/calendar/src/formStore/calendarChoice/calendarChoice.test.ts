/*
 * Checks which calendar a form has selected, and what is saved, while the list of calendars is
 * reloaded and the user moves between a new and an opened event. The tests use the real
 * `CalendarsService`, fed by a subject: each `calendars.next` acts as a reload. `open` shows an
 * event in the edit form, and `save` captures what would be submitted, where an empty
 * `updatedFields` means that the calendar doesn't count as changed.
 */
import {
  Access,
  AttendeeStatus,
  CalendarStatus,
  CalendarType,
  type CalendarWithAttendees,
  ReminderType,
} from '@quillon/calendar-api';
import { EMPTY, ReplaySubject } from 'rxjs';
import { expect, test } from 'vitest';
import { defaultUser } from '../../common/user/defaultUser';
import { EditFields } from '../../helpers/eventForm/EditFields';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import { CalendarsService } from '../../services/CalendarsService';
import { startFormStore } from '../../testing/startFormStore';
import { type EditRenderPayload, editActionCreators, type SubmitPayload } from '../edit/actions';
import { getFormByType } from '../selectors';
import { calendarsActionCreators } from './actions';

/**
 * Owns all the calendars below and organizes the opened events.
 */
const me = { ...defaultUser, email: 'me@example.org' };

/**
 * The interval differs for each calendar, so a form's reminders reveal which calendar they came
 * from. Only `home` is the default.
 */
const makeCalendar = (uid: string, interval: number): CalendarWithAttendees => ({
  uid,
  title: uid,
  color: '#fff',
  sortWeight: 0,
  type: CalendarType.PERSONAL,
  status: CalendarStatus.ACCEPTED,
  access: Access.FULL,
  isDefault: uid === 'home',
  owner: me,
  attendees: [],
  reminders: [{ interval, type: ReminderType.push }],
});
const [home, work, sport] = [makeCalendar('home', 60), makeCalendar('work', 120), makeCalendar('sport', 180)];

function start() {
  // Replays the latest list to late subscribers, so a test may ask for the options after the list
  // has been sent.
  const calendars = new ReplaySubject<CalendarWithAttendees[]>(1);
  const calendarsService = new CalendarsService({ calendars, fetchCalendars: () => EMPTY });
  const { store, user } = startFormStore({ calendarsService });
  user.next(me);
  calendars.next([home, work, sport]);
  const getForm = () => getFormByType(store.getState());
  return {
    store,
    calendars,
    // The type is set first, so that the event goes to the edit form. Fields of `event` override
    // the defaults, including the calendar `work`.
    open(event: Partial<EditRenderPayload>) {
      const organizer = { email: me.email, status: AttendeeStatus.ACCEPTED };
      const dates = { from: new Date(2023, 2, 6, 10), to: new Date(2023, 2, 6, 11) };
      store.dispatch(formActionCreators.setType('edit'));
      store.dispatch(editActionCreators.startEdit({ uid: 'event' }));
      store.dispatch(editActionCreators.editRender({ calendar: 'work', organizer, ...dates, ...event }));
    },
    getChosen: () => getForm().calendars.selectedCalendarOption.value,
    getIntervals: () => getForm().reminders.data.map(({ interval }) => interval),
    save() {
      // The callback stores what it is given, and `save` returns the first entry. This relies on
      // the submission being handled during the dispatch.
      const saves: Parameters<NonNullable<SubmitPayload['gqlHandleSubmit']>>[0][] = [];
      store.dispatch(editActionCreators.editSubmit({ gqlHandleSubmit: (save) => saves.push(save) }));
      return saves[0]!;
    },
  };
}

const { getCalendarsOptions, setCalendarValue } = calendarsActionCreators;
const { setType, clickClose } = formActionCreators;

test('a reloaded list keeps the calendar selected for a new event, unless that calendar is gone', () => {
  const { store, calendars, getChosen } = start();
  store.dispatch(getCalendarsOptions());
  expect(getChosen()).toBe('home');
  store.dispatch(setCalendarValue('work'));
  // The same uid with a new title: the selection is kept by uid, while the shown text has to come
  // from the new list.
  calendars.next([home, { ...work, title: 'Работа' }, sport]);
  expect(getChosen()).toBe('work');
  expect(getFormByType(store.getState()).calendars.selectedCalendarOption.text).toBe('Работа');
  // Without `work` in the list, the selection falls back to the default calendar.
  calendars.next([home, sport]);
  expect(getChosen()).toBe('home');
});

test('a form that is shown again keeps its own calendar when the list is reloaded, unless that calendar is gone', () => {
  const { store, calendars, open, getChosen, save } = start();
  store.dispatch(getCalendarsOptions());
  store.dispatch(setCalendarValue('work'));
  // Now the hidden new event has `work` and the opened one has `sport`, so the reload below would
  // reveal a choice that leaks from one form to the other.
  open({ calendar: 'sport' });
  store.dispatch(setType('create'));
  calendars.next([home, work, sport]);
  expect(getChosen()).toBe('work');

  // Discarding the new event keeps the opened one, and the next new event starts with the default calendar.
  store.dispatch(clickClose());
  expect(getChosen()).toBe('home');
  store.dispatch(setCalendarValue('work'));
  store.dispatch(setType('edit'));
  calendars.next([home, work, sport]);
  // The saved event still belongs to `sport`, although `home` is the default and `work` was the
  // last calendar chosen in the other form.
  expect(save()).toMatchObject({
    updatedFields: [],
    event: { uri: { uid: 'event', calendar: 'sport' }, newCalendar: undefined },
  });

  // Removes `work` while the new event that uses it is hidden. Once shown, that form must have
  // left the missing calendar.
  calendars.next([home, sport]);
  store.dispatch(setType('create'));
  expect(getChosen()).toBe('home');
});

test('an event keeps a calendar that is missing from the list, whatever event was opened before', () => {
  const { store, calendars, open, save } = start();
  store.dispatch(getCalendarsOptions());
  open({ calendar: 'work' });
  // No list contains `elsewhere`. Opening `work` first shows that the earlier event's calendar
  // isn't used in its place, and saving must not move the event to a listed calendar.
  open({ calendar: 'elsewhere' });
  calendars.next([home, work]);
  expect(save()).toMatchObject({ updatedFields: [], event: { newCalendar: undefined } });
});

test('another calendar counts as a change, even if the options are loaded after the event', () => {
  const { store, open, save } = start();
  open({ calendar: 'work' });
  // The options arrive after the event has been opened with `work`. Loading them must not lose
  // that starting point, against which `sport` is then compared.
  store.dispatch(getCalendarsOptions());
  store.dispatch(setCalendarValue('sport'));
  expect(save()).toMatchObject({ updatedFields: [EditFields.CALENDAR], event: { newCalendar: 'sport' } });
});

test('an open invitation has its own reminders until another calendar is chosen for it', () => {
  const { store, calendars, open, getIntervals } = start();
  store.dispatch(getCalendarsOptions());
  // The event's own interval is 300, while its calendar `work` has 120. A reload must not bring in
  // the 120, but choosing `sport` replaces the reminders with that calendar's 180.
  open({ status: AttendeeStatus.NEEDS_ACTION, reminders: [{ interval: 300, type: ReminderType.email }] });
  calendars.next([home, work, sport]);
  expect(getIntervals()).toEqual([300]);
  store.dispatch(setCalendarValue('sport'));
  expect(getIntervals()).toEqual([180]);
});
