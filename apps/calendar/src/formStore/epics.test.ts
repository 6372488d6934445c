/*
 * Tests the form store as a whole: they dispatch actions to a store with substitutable services
 * and check the resulting state or the types of the follow-up actions. The helper start prepares a
 * store with a user, two calendars and a form type, and event supplies a payload that single tests
 * vary. The cases cover recurrence, dates, reminders, filling and closing the form, calendars,
 * calls, access and responses. Time is faked and dates lie in March 2023, so weekdays in the
 * expectations can be checked against that month.
 */
import {
  Access,
  AttendeeStatus,
  CalendarStatus,
  EventSource,
  RecurrenceFreq,
  ReminderType,
  WeekDayName,
} from '@quillon/calendar-api';
import { addHours } from 'date-fns';
import { of, Subject, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { defaultUser } from '../common/user/defaultUser';
import { formActionCreators } from '../helpers/eventForm/formActions';
import { RecurrenceNamesType } from '../helpers/recurrence/names';
import { defaultRecurrence, type RecurrenceRule, WORK_WEEK_DAYS_ARRAY } from '../helpers/recurrence/rule';
import { personal, shared, startFormStore } from '../testing/startFormStore';
import { calendarsActionCreators } from './calendarChoice/actions';
import { callActionCreators } from './call/actions';
import { createEventRender } from './create/actions';
import { dateActionCreators } from './date/actions';
import { type EditRenderPayload, editActionCreators, type SubmitPayload } from './edit/actions';
import { recurrenceActionCreators, recurrenceOptionActionCreators } from './recurrence/actions';
import { remindersActionCreators } from './reminders/actions';
import type { StoreAction } from './StoreAction';
import { getFormByType, isOrganizer } from './selectors';
import { setTitleInputValue } from './texts/actions';

/**
 * The offset is in seconds: 10800 is three hours, so 10:00 in Moscow is 07:00 UTC, which matches
 * the recurrenceId used further down.
 */
const me = { ...defaultUser, email: 'me@example.org', timezone: { name: 'Europe/Moscow', offset: 10800 } };
const owner = { email: 'owner@example.org', name: '' };
const { setType, submitFormSuccess, clickClose } = formActionCreators;

/** "5 10:00" is 10:00 on Sunday, 5 March 2023. */
function at(text: string): Date {
  // "5 10:00" splits into 5, 10 and 0. Months count from zero in Date, so 2 is March. The result
  // is in the local zone of the test process.
  const [day, hours, minutes] = text.split(/[ :]/).map(Number);
  return new Date(2023, 2, day, hours, minutes);
}

/** Starts the store with a loaded user and loaded calendars. */
function start(type: 'create' | 'edit', options?: Parameters<typeof startFormStore>[0]) {
  const started = startFormStore(options);
  started.user.next(me);
  const status = CalendarStatus.ACCEPTED;
  // The personal calendar belongs to the user and the shared one to somebody else, which decides
  // access and the calendars on offer. The interval of 60 is distinct from the other intervals in
  // the reminder tests, so it shows that a calendar's reminder was used.
  started.calendars.next([
    { ...personal, status, owner: me, reminders: [{ interval: 60, type: ReminderType.notify }] },
    { ...shared, status, owner },
  ]);
  // The form type comes last, when the user and calendars are already there. getForm reads the
  // state anew on each call, so it has to be called again after a dispatch.
  started.store.dispatch(setType(type));
  return { ...started, getForm: () => getFormByType(started.store.getState()) };
}

/**
 * By default this is the user's own event in the personal calendar, on Monday, 6 March. Tests
 * override just the fields that matter to them.
 */
const event = (fields: Partial<EditRenderPayload> = {}): EditRenderPayload => ({
  calendar: personal.uid,
  organizer: { email: me.email, status: AttendeeStatus.ACCEPTED },
  from: at('6 10:00'),
  to: at('6 11:00'),
  ...fields,
});

beforeEach(() => {
  vi.useFakeTimers({ now: at('1 09:00') });
  // Vitest runs a function returned from beforeEach after the test, so the fake clock doesn't leak
  // into the next one.
  return () => vi.useRealTimers();
});

const workdays = { ...defaultRecurrence, freq: RecurrenceFreq.WEEKLY, weekdays: [...WORK_WEEK_DAYS_ARRAY] };
/**
 * Only the frequency differs from the workday rule, so all its weekdays are kept. That combination
 * is what the monthly case below needs.
 */
const monthly = { ...workdays, freq: RecurrenceFreq.MONTHLY };
const [sunday, monday] = [at('5 10:00'), at('6 10:00')];
const cleared = ['recurrence/SET_LOADING', 'recurrence/CLEAR_RECURRENCE', 'recurrence/CHANGED'];
const valid = ['recurrence/SET_LOADING', 'recurrence/RECURRENCE_EVENT_VALID'];

// A new event's workday rule is cleared if the start is a Sunday, and clearing also reports
// changed data. The same rule is kept when editing, because an existing series may legitimately
// begin on a day outside its rule. The monthly rule is cleared even on a Monday, although Monday
// is among its weekdays.
test.each([
  ['a rule for workdays on a Sunday', 'create', workdays, sunday, [...cleared, 'DATA_CHANGED']],
  ['a rule for workdays on a Monday', 'create', workdays, monday, valid],
  ['a monthly rule with weekdays', 'create', monthly, monday, [...cleared, 'DATA_CHANGED']],
  ['an existing rule for workdays on a Sunday', 'edit', workdays, sunday, valid],
] as const)('%s is checked against the start (%s)', (_what, type, rule, from, expectedNames) => {
  const { store, getFollowUpTypes } = start(type);
  store.dispatch(recurrenceActionCreators.recurrenceEdit(rule));
  expect(getFollowUpTypes(recurrenceActionCreators.checkValidRecurrenceEvent(from))).toEqual(
    expectedNames.map((name) => `@form/${name}`),
  );
});

const { WEEKLY, MONTHLY } = RecurrenceFreq;
const { WE, TH, FR, SA, MO } = WeekDayName;
/**
 * The offset is the week within the month, as in 3 for the third Wednesday and -1 for the last
 * one; null means that no week is named.
 */
const on = (day: WeekDayName, offset: number | null = null) => ({ day, offset });

// Each row gives a rule, the old and new start, the fields that should change and what the legacy
// service should receive. Saturdays fall on 4, 11, 18 and 25 March, so the 25th is number 4,
// although it is also the last. Friday the 31st is the fifth and is saved as -1, since many months
// have no fifth Friday. A rule with several weekdays is left alone, but workdays moved to Saturday
// the 18th fall back to no repetition.
test.each<[string, Partial<RecurrenceRule>, [from: string, to: string], Partial<RecurrenceRule>, object]>([
  [
    'the third Wednesday',
    { freq: MONTHLY, weekdays: [on(WE, 3)] },
    ['15 10:00', '25 10:00'],
    { weekdays: [on(SA, 4)] },
    { freq: 'weekly', interval: 4, byday: [SA] },
  ],
  [
    'the last Wednesday, saved as week -1',
    { freq: MONTHLY, weekdays: [on(WE, -1)] },
    ['29 10:00', '31 10:00'],
    { weekdays: [on(FR, -1)] },
    { freq: 'weekly', interval: 4, byday: [FR] },
  ],
  [
    'the last Friday, moved to the fourth and last Saturday',
    { freq: MONTHLY, weekdays: [on(FR, -1)] },
    ['31 10:00', '25 10:00'],
    { weekdays: [on(SA, 4)] },
    { freq: 'weekly', interval: 4, byday: [SA] },
  ],
  [
    'the last Wednesday, saved as week 5',
    { freq: MONTHLY, weekdays: [on(WE, 5)] },
    ['29 10:00', '31 10:00'],
    { weekdays: [on(FR, -1)] },
    { freq: 'weekly', interval: 4, byday: [FR] },
  ],
  [
    'Wednesdays, ten times',
    { freq: WEEKLY, weekdays: [on(WE)], count: 10 },
    ['15 10:00', '16 10:00'],
    { weekdays: [on(TH)], count: 10 },
    { freq: 'weekly', byday: [TH] },
  ],
  [
    'Mondays and Wednesdays',
    { freq: WEEKLY, weekdays: [on(MO), on(WE)] },
    ['15 10:00', '16 10:00'],
    { weekdays: [on(MO), on(WE)] },
    { freq: 'weekly', byday: [TH] },
  ],
  ['workdays', workdays, ['17 10:00', '18 10:00'], defaultRecurrence, { freq: '' }],
])('the repetition follows the start: %s', (_what, rule, [from, to], expected, expectedRecurrence) => {
  const { store, services, getForm } = start('create');
  // The spy is set before the first dispatch. Earlier steps may call the service as well, so only
  // the last call is compared.
  const setRecurrence = vi.spyOn(services.legacyBrendleService, 'setRecurrence');
  const hour = (text: string) => ({ from: at(text), to: addHours(at(text), 1), fullDay: false });
  store.dispatch(dateActionCreators.setDateStore(hour(from)));
  store.dispatch(recurrenceOptionActionCreators.recurrenceOption(at(from)));
  store.dispatch(recurrenceActionCreators.recurrenceEdit({ ...defaultRecurrence, ...rule }));
  // The date must already be in the store when this runs: the rule is adjusted by comparing a new
  // start with the old one.
  store.dispatch(dateActionCreators.setDate({ ...hour(to), inputType: 'dateFrom' }));
  // Later spreads win, so a field missing from the expected part, such as an interval, must have
  // kept its value from the rule.
  expect(getForm().recurrence).toEqual({ ...defaultRecurrence, ...rule, ...expected });
  expect(setRecurrence).toHaveBeenLastCalledWith(expectedRecurrence);
});

/** Returns the updated fields and the new rule that a save would send. */
function getSaved({ store }: ReturnType<typeof start>) {
  // A fresh mock for each save makes calls[0] the current one, so the helper can be used
  // repeatedly on one store.
  const gqlHandleSubmit = vi.fn<NonNullable<SubmitPayload['gqlHandleSubmit']>>();
  store.dispatch(editActionCreators.editSubmit({ gqlHandleSubmit }));
  const { event: update, updatedFields } = gqlHandleSubmit.mock.calls[0]![0];
  return [updatedFields, update.recurrence];
}

test('moving a series does not count as a change of its rule, but choosing another rule does', () => {
  const started = start('edit');
  const { store } = started;
  const recurrence = { ...defaultRecurrence, freq: MONTHLY, weekdays: [on(SA, -1)] };
  // 25 March is the last Saturday of the month, so the rule fits the start when the event is
  // opened.
  const [from, to] = [at('25 10:00'), at('25 11:00')];
  store.dispatch(editActionCreators.editRender(event({ from, to, recurrence })));
  // The payload still holds the old end, the 25th at 11:00. Both from and to are nevertheless
  // expected as updated, because moving the start takes the end along.
  const moved = { from: at('15 10:00'), to, fullDay: false, inputType: 'dateFrom' } as const;
  store.dispatch(dateActionCreators.setDate(moved));
  expect(getSaved(started)).toEqual([['from', 'to'], undefined]);
  // Changes are measured against the event as it was opened, not counted as steps: going back to
  // the original start leaves nothing to save.
  store.dispatch(dateActionCreators.setDate({ ...moved, from }));
  expect(getSaved(started)).toEqual([[], undefined]);
  store.dispatch(dateActionCreators.setDate(moved));
  // An explicit choice does count. The monthly rule that is saved no longer names the last
  // Saturday.
  const choice = { key: RecurrenceNamesType.EVERYMONTH, from: moved.from };
  store.dispatch(recurrenceActionCreators.setRecurrenceEvent(choice));
  expect(getSaved(started)).toEqual([
    ['from', 'to', 'recurrence'],
    { ...defaultRecurrence, freq: MONTHLY, interval: 1 },
  ]);
});

test('a rule chosen for a later occurrence contains its weekday; the same rule is no change', () => {
  const started = start('edit');
  const open = (recurrence: Partial<RecurrenceRule>) => {
    // The recurrenceId marks an occurrence within the series. That is why the saved rule has to
    // name its weekday: 15 March is a Wednesday, and without it the series would take the day of
    // its first occurrence.
    const dates = { from: at('15 10:00'), to: at('15 11:00'), recurrenceId: '20230315T070000Z' };
    const rule = { ...defaultRecurrence, ...recurrence };
    started.store.dispatch(editActionCreators.editRender(event({ ...dates, recurrence: rule })));
    const choice = { key: RecurrenceNamesType.EVERYWEEK, from: dates.from };
    started.store.dispatch(recurrenceActionCreators.setRecurrenceEvent(choice));
  };
  open({ freq: RecurrenceFreq.DAILY });
  const wednesdays = { ...defaultRecurrence, freq: WEEKLY, interval: 1, weekdays: [on(WE, 0)] };
  expect(getSaved(started)).toEqual([['recurrence'], wednesdays]);
  // Opening the event with the rule that was just expected and choosing weekly again must compare
  // as equal, including the weekday that was filled in.
  open(wednesdays);
  expect(getSaved(started)).toEqual([[], undefined]);
});

test('reloading the user keeps the dates that were entered', () => {
  const { store, user, getForm } = start('create');
  const dates = { from: at('5 10:00'), to: at('5 11:00'), fullDay: false };
  store.dispatch(dateActionCreators.setDateStore(dates));
  // The copy has equal values but a new identity, so it arrives as a real reload of the user.
  user.next({ ...me });
  expect(getForm().date.dateValues).toEqual(dates);
});

// A full day's end is stored exclusively but shown inclusively. Turning it on for the 5th from
// 10:00 to 11:00 stores an end on the 6th and still shows the 5th. An end at midnight on the 6th
// already covers the 5th, so no day is added. Turning it off there yields 23:59 on the 5th,
// because a stored midnight would be displayed as the next day.
test.each([
  ['on', ['5 10:00', '5 11:00'], { from: '5 10:00', to: '6 11:00', shown: '5 11:00', input: '11:00' }],
  ['on', ['5 22:00', '6 00:00'], { from: '5 22:00', to: '6 00:00', shown: '5 00:00', input: '00:00' }],
  ['off', ['5 00:00', '6 00:00'], { from: '5 00:00', to: '5 23:59', shown: '5 23:59', input: '23:59' }],
] as const)('full day turned %s keeps the day', (turned, [from, to], expected) => {
  const { store, getForm } = start('create');
  const fullDay = turned === 'on';
  // The dates are stored with the opposite flag first, so that the next action is a real switch.
  store.dispatch(dateActionCreators.setDateStore({ from: at(from), to: at(to), fullDay: !fullDay }));
  store.dispatch(dateActionCreators.setFullDay(fullDay));
  expect(getForm().date).toMatchObject({
    dateValues: { from: at(expected.from), to: at(expected.to), fullDay },
    dateToPlaceholder: at(expected.shown),
    inputTo: expected.input,
  });
});

// The event covers one day, from 22:00 to midnight. Entering another day changes the date but not
// the times: the 7th at 12:00 gives the 7th at 22:00. For an end on the 5th, the stored end
// becomes midnight at the start of the 5th, and the start moves back to the 4th, so the end never
// precedes it.
test.each([
  ['its own first day', 'dateFrom', '5 22:00', { from: '5 22:00', to: '6 00:00' }],
  ['another first day', 'dateFrom', '7 12:00', { from: '7 22:00', to: '8 00:00' }],
  ['an end on its first day', 'dateTo', '5 12:00', { from: '4 22:00', to: '5 00:00' }],
] as const)(
  'an all-day event stays all-day and keeps its times after entering %s',
  (_what, inputType, entered, expected) => {
    const { store, getForm } = start('create');
    const dates = { from: at('5 22:00'), to: at('6 00:00'), fullDay: false };
    store.dispatch(dateActionCreators.setDateStore(dates));
    store.dispatch(dateActionCreators.setFullDay(true));
    const side = inputType === 'dateTo' ? 'to' : 'from';
    // The computed key comes last and replaces the old value of the edited side alone; the other
    // side is passed as it was.
    store.dispatch(dateActionCreators.setDate({ ...dates, fullDay: true, inputType, [side]: at(entered) }));
    const { from, to } = expected;
    expect(getForm().date.dateValues).toEqual({ from: at(from), to: at(to), fullDay: true });
  },
);

const { setReminders, addNewReminder, changeReminders, setRemindersChanged } = remindersActionCreators;
const mail = { interval: 300, type: ReminderType.email, isPast: false };
/**
 * The value is a string, as a select input would supply it, whereas reminders hold numbers. The
 * index 0 points to nothing in the case where no reminder was set.
 */
const change = { index: 0, type: ReminderType.push, value: '900' };

test.each<[string, StoreAction[], [seconds: number, type: string][]]>([
  ['the first one has the default interval', [addNewReminder()], [[900, 'email']]],
  [
    'a new one copies the last one',
    [setReminders([mail]), addNewReminder()],
    [
      [300, 'email'],
      [300, 'email'],
    ],
  ],
  ['a string interval becomes a number', [setReminders([mail]), changeReminders(change)], [[900, 'push']]],
  ['a change of a missing one is ignored', [changeReminders(change)], []],
])('reminders: %s', (_what, actions, expected) => {
  const { store, getForm } = start('create');
  for (const action of actions) store.dispatch(action);
  const { data, intervalOptions } = getForm().reminders;
  expect(data.map(({ interval, type }) => [interval, type])).toEqual(expected);
  // The option for 900 must appear exactly once, even when a reminder with that interval is in the
  // list; an added duplicate would fail here.
  expect(intervalOptions.filter(({ value }) => value === '900')).toHaveLength(1);
});

// A calendar's reminders may replace the current ones only while the user hasn't decided on their
// own: in a new event with untouched reminders or in an unanswered invitation.
test.each<[string, 'create' | 'edit', StoreAction, boolean]>([
  ['a new event', 'create', setRemindersChanged(false), true],
  ['a new event whose reminders the user has changed', 'create', setRemindersChanged(true), false],
  [
    'an unanswered invitation',
    'edit',
    editActionCreators.startEdit({ attendeeStatus: AttendeeStatus.NEEDS_ACTION }),
    true,
  ],
  [
    'an accepted invitation',
    'edit',
    editActionCreators.startEdit({ attendeeStatus: AttendeeStatus.ACCEPTED }),
    false,
  ],
])("the calendar's reminders for %s", (_what, type, before, isReplaced) => {
  // The first store is only a source of the default service, whose has is then overridden so that
  // every feature is on. The calendar's reminder is of type notify, which filterNotify ties to a
  // feature.
  const features = start('create').services.featuresService;
  const { store, getForm } = start(type, { featuresService: { ...features, has: () => true } });
  store.dispatch(setReminders([mail]));
  store.dispatch(before);
  store.dispatch(remindersActionCreators.setDefaultCalendarReminders());
  expect(getForm().reminders.data[0]?.interval).toBe(isReplaced ? 60 : 300);
});

test('a form is filled before its dates are set, and only while it is the current one', () => {
  const { store, getFollowUpTypes, getForm } = start('create');
  const dates = { from: at('6 10:00'), to: at('6 11:00'), fullDay: false };
  const render = createEventRender({ ...dates, title: 'Обед', emails: ['anna@example.org'], reminders: [] });
  // The dates come last among these actions, after the recurrence options. The slice limits the
  // check to this sequence, so further actions may follow it.
  const followUps = getFollowUpTypes(render);
  expect(followUps.slice(0, 12)).toEqual([
    '@create/title/SET_INPUT_VALUE',
    '@form/attendees/SET_ATTENDEE',
    '@form/attendees/SET_ATTENDEE_COUNT',
    '@create/attendees/SET_ATTENDEE_AVATAR_URL',
    '@form/reminders/REMINDERS_CHANGED',
    '@form/reminders/SET_REMINDERS',
    '@form/reminders/SET_EDIT_REMINDERS',
    '@form/recurrence/CHECK_VALID_RECURRENCE_EVENT',
    '@form/recurrence/CLEAR_RECURRENCE_OPTION',
    '@form/recurrence/RECURRENCE_OPTIONS',
    '@create/date/SET_ZONE',
    '@create/date/SET_DATE_STORE',
  ]);
  expect(getForm()).toMatchObject({ title: 'Обед', date: { dateValues: dates, inputFrom: '10:00' } });
  const filled = getForm();
  store.dispatch(editActionCreators.editRender(event({ title: 'Ужин' })));
  // toBe compares identity: rendering an edit while the create form is current must not even
  // produce an equal copy. The check below covers the opposite direction.
  expect(getForm()).toBe(filled);
  store.dispatch(setType('edit'));
  expect(getFollowUpTypes(render)).toEqual([]);
});

test.each([
  ['create', submitFormSuccess()],
  ['create', clickClose()],
  ['edit', clickClose()],
] as const)('the form to %s closes once and is empty after %j', (type, action) => {
  const { store, getFollowUpTypes, getForm } = start(type);
  store.dispatch(setTitleInputValue('Обед'));
  // Comparing the whole list, and not just its contents, catches a second closing caused by one of
  // the follow-up actions.
  expect(getFollowUpTypes(action)).toEqual([
    '@create/CLOSE_FORM',
    '@create/CLOSE_SUCCESS',
    '@create/CLEAR_SAVED',
  ]);
  expect(getForm().title).toBe('');
});

// A new event can go to either calendar. An existing one is offered the user's own calendar alone,
// and with nothing to choose from the select is hidden.
test.each([
  ['create', [personal.uid, shared.uid], true],
  ['edit', [personal.uid], false],
] as const)('the form to %s offers calendars that can hold its event', (type, uids, isSelectShown) => {
  const { calendars, getFollowUpTypes, getForm } = start(type);
  const followUps = getFollowUpTypes(calendarsActionCreators.getCalendarsOptions());
  const names = ['SET_CALENDARS_OPTIONS', 'SET_DEFAULT_CALENDAR', 'SET_SELECT_SHOWN', 'SET_LOADING'];
  expect(followUps.slice(0, 4)).toEqual(names.map((name) => `@form/calendars/${name}`));
  expect(getForm().calendars).toMatchObject({
    calendarsOptions: uids.map((value) => ({ value })),
    selectedCalendarOption: { value: personal.uid },
    isSelectShown,
  });
  // A calendar may lack an owner.
  calendars.next([{ ...shared, status: CalendarStatus.ACCEPTED }]);
  const isOffered = type === 'create';
  expect(getForm().calendars.calendarsOptions).toHaveLength(isOffered ? 1 : 0);
});

test('a call link can be requested again after a failure', () => {
  const fetch = vi.fn(() => of('https://call.example.org'));
  // The queued results are used in order: first an error, then an empty link, and then the default
  // result. An empty link counts as a failure too, and neither failure may end the stream, or the
  // third request would get no answer.
  fetch.mockReturnValueOnce(throwError(() => new Error('offline'))).mockReturnValueOnce(of(''));
  const { getFollowUpTypes } = start('create', { callService: { fetch, reset: vi.fn(), callTo: vi.fn() } });
  const requestCall = () => getFollowUpTypes(callActionCreators.fetch());
  expect([requestCall(), requestCall(), requestCall()]).toEqual([
    ['@create/call/FETCH_CALL_FAILED'],
    ['@create/call/FETCH_CALL_FAILED'],
    ['@create/call/FETCH_CALL_SUCCESS', '@form/call/changed', '@form/DATA_CHANGED'],
  ]);
});

const byOwner = { organizer: { email: owner.email, status: AttendeeStatus.ACCEPTED } };

// Buttons follow from the organizer, the calendar and the source together. Somebody else's event
// in the personal calendar is an invitation, but in its owner's shared calendar it can be saved
// directly. A calendar missing from the loaded list gives read access and no buttons, and an event
// made from a letter can be saved although the organizer is another person.
test.each([
  ["the user's own event", {}, Access.FULL, 'submit'],
  ['an invitation', byOwner, Access.WRITE, 'accept'],
  ["an event of a shared calendar's owner", { ...byOwner, calendar: shared.uid }, Access.FULL, 'submit'],
  ['an event of a foreign calendar', { calendar: 'foreign' }, Access.READ, ''],
  ['an event that was made from a letter', { ...byOwner, source: EventSource.ML }, Access.WRITE, 'submit'],
] as const)('%s has the right access and buttons', (_what, fields, access, buttons) => {
  const { store } = start('edit');
  store.dispatch(editActionCreators.editRender(event(fields)));
  expect(store.getState().edit).toMatchObject({
    access,
    isAcceptButtonsShown: buttons === 'accept',
    isSubmitShown: buttons === 'submit',
  });
});

test('the organizer is not listed as a guest, whatever the letter case of the e-mails', () => {
  const { store, getForm } = start('edit');
  // Both entries are the same person, the attendee in capitals and the organizer in the original
  // spelling. An exact comparison would show the user as a guest of their own event.
  const [attendee, organizer] = [me.email.toUpperCase(), me.email].map((email) => ({
    email,
    status: AttendeeStatus.ACCEPTED,
  }));
  store.dispatch(editActionCreators.editRender(event({ organizer, attendees: [attendee!] })));
  expect(getForm().attendees.selected).toEqual([]);
  expect(isOrganizer(store.getState())).toBe(true);
});

test('workdays are recognised in a rule from the server', () => {
  const { store, getForm } = start('edit');
  // Adds a field that GraphQL responses carry but the constant lacks, so comparing whole objects
  // would fail to recognise the workdays. The expected text means workdays every week.
  const weekdays = WORK_WEEK_DAYS_ARRAY.map((day) => ({ ...day, __typename: 'RecurrenceWeekday' }));
  store.dispatch(editActionCreators.editRender(event({ recurrence: { ...workdays, weekdays } })));
  expect(getForm().recurrenceOptions.at(-1)?.text).toBe('По будням каждую неделю');
});

test('changing an invitation replaces the reaction buttons with a save button, but filling the form does not', () => {
  const { store, getFollowUpTypes } = start('edit');
  const getEditFollowUpTypes = (action: StoreAction) =>
    getFollowUpTypes(action).filter((type) => type.startsWith('@edit/'));
  const changeTitle = () => getEditFollowUpTypes(setTitleInputValue('Обед'));
  const status = AttendeeStatus.ACCEPTED;
  const attendees = [{ email: 'anna@example.org', status }];
  store.dispatch(editActionCreators.startEdit({ uid: 'event' }));
  store.dispatch(editActionCreators.editRender(event({ ...byOwner, status, attendees })));
  // Filling the form changes its fields too, so for the first second after rendering such changes
  // don't touch the buttons. At 999 milliseconds a new title still has no effect on them; one
  // millisecond later the delay is over.
  vi.advanceTimersByTime(999);
  expect(changeTitle()).toEqual([]);
  vi.advanceTimersByTime(1);
  // With the create form in front, a changed title must leave the buttons of the edit form alone.
  // Switching back isn't a change either; the next title is.
  store.dispatch(setType('create'));
  expect(changeTitle()).toEqual([]);
  expect(getEditFollowUpTypes(setType('edit'))).toEqual([]);
  expect(changeTitle()).toEqual(['@edit/HIDE_ACCEPT_BUTTONS', '@edit/SHOW_SUBMIT_BUTTONS']);
});

test('an event that is opened in place of another one does not inherit its fields', () => {
  const { store, getForm } = start('edit');
  const description = 'Тайна';
  store.dispatch(editActionCreators.editRender(event({ description, recurrence: workdays, call: 'call' })));
  // The second event lacks a description, a rule and a call, and the fill actions skip absent
  // fields, so the old values disappear only if the form is cleared in between. The organizer
  // differs as well, so the buttons must switch from saving to responding.
  store.dispatch(editActionCreators.editRender(event({ ...byOwner, title: 'Обед' })));
  expect(getForm()).toMatchObject({
    title: 'Обед',
    description: '',
    recurrence: defaultRecurrence,
    call: { stage: 'default' },
  });
  expect(store.getState().edit).toMatchObject({ isAcceptButtonsShown: true, isSubmitShown: false });
});

test('a late response does not affect the form that is shown by then', () => {
  // A Subject leaves the moment of the server's response to the test, so it can arrive after the
  // form was closed and another one was begun.
  const outcome = new Subject<{ isCancel: boolean }>();
  const { eventsService } = start('edit').services;
  const { store, getForm, getFollowUpTypes } = start('edit', {
    eventsService: { ...eventsService, changeEvent: () => outcome },
  });
  store.dispatch(editActionCreators.editRender(event()));
  store.dispatch(editActionCreators.editSubmit({}));
  expect(getForm().isDisabled).toBe(true);
  expect(getFollowUpTypes(clickClose())).toContain('@create/CLEAR_SAVED');
  store.dispatch(setType('create'));
  store.dispatch(setTitleInputValue('Ужин'));
  // The save succeeds only now. If its follow-up still closed or cleared the form, the title typed
  // into the new one would be lost.
  outcome.next({ isCancel: false });
  expect(getForm().title).toBe('Ужин');
});

test('declining an invitation closes the form; a failed response can be sent again', () => {
  const reactEvent = vi.fn(() => of('confirmed' as const, 'declined' as const));
  // Only the first request fails; the later ones use the default result. The failed attempt is
  // expected to yield the error action alone, and the repeat shows that the stream is still
  // listening.
  reactEvent.mockReturnValueOnce(throwError(() => new Error('offline')));
  const { eventsService } = start('edit').services;
  const { getFollowUpTypes } = start('edit', { eventsService: { ...eventsService, reactEvent } });
  const decline = () => getFollowUpTypes(editActionCreators.acceptEventStart('declined'));
  expect(decline()).toEqual(['@edit/ACCEPT_EVENT_ERROR']);
  expect(decline().slice(0, 3)).toEqual([
    '@edit/ACCEPT_EVENT_LOADING',
    '@edit/ACCEPT_EVENT_SUCCESS',
    '@create/CLOSE_FORM',
  ]);
});
