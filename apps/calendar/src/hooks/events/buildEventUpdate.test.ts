/*
 * Runs complete saves against a test world and checks what the server and the cache hold
 * afterwards. A save goes from the form state through `buildEventUpdate` and the mutation to
 * `storeEventUpdate`, which alone brings the cache up to date. Most expectations read the events
 * back from the server, while one table compares them with the cached list. Other checks look at
 * the variables of the last request, or expect null where nothing has to be sent.
 */
import {
  AttendeeRole,
  CalendarsListQuery,
  CreateCalendarMutation,
  CreateEventMutation,
  type Event,
  type EventInput,
  FetchEventsQuery,
  RecurrenceFreq,
  RecurrenceRange,
  ReminderType,
} from '@quillon/calendar-api';
import { addDays } from 'date-fns';
import { expect, it, vi } from 'vitest';
import { eventKey } from '../../common/graphql/eventKey';
import { EditFields } from '../../helpers/eventForm/EditFields';
import { getFormStateFromEvent } from '../../helpers/eventForm/formStateBuilders';
import { toStoredDates } from '../../helpers/events/fullDay';
import { makeRecurrence } from '../../helpers/recurrence/rule';
import { stubPage } from '../../testing/stubPage';
import { createTestWorld } from '../../testing/testWorld';
import { stripTypenames } from '../../utils/deepOmit';
import { buildEventUpdate, type UpdateEventRequest } from './buildEventUpdate';
import { getOutcome, storeEventUpdate } from './storeEventUpdate';

const now = new Date('2021-03-01T08:00:00Z');

stubPage();

const guest = (email: string) => ({ email, role: AttendeeRole.REQUIRED });

/** Creates a calendar with one event. Returns functions to save the event and to list the results. */
async function setUp(fields: Partial<EventInput> = {}) {
  const { client, requests } = createTestWorld({ set: 'empty', now });
  const calendar = (await client.query({ query: CalendarsListQuery })).data!.calendars[0]!.uid;
  const input = {
    uid: 'EVENT',
    title: 'Планёрка',
    calendar,
    fullDay: false,
    from: new Date('2021-03-01T07:00:00Z'),
    to: new Date('2021-03-01T07:30:00Z'),
    ...fields,
  };
  await client.mutate({ mutation: CreateEventMutation, variables: { input } });

  // Wide enough for all events below, from the daily series to the full-day events in late March.
  // The cached list is read with the same variables, because Apollo stores results by their
  // arguments.
  const range = { from: '2021-02-25T00:00:00Z', to: '2021-04-10T00:00:00Z', firstAttendees: 100 };
  // Skips the cache when reading but still writes the response to it. To check what a save left in
  // the cache, call `listCached` before this.
  const list = async () => {
    const { data } = await client.query({
      query: FetchEventsQuery,
      variables: range,
      fetchPolicy: 'network-only',
    });
    return data!.events as Event[];
  };
  /** Opens an event's form and saves it with the given changes. */
  async function save(event: Event, changes: Partial<UpdateEventRequest>) {
    // Goes through the form state as the real form does, so dates pass through the conversion to
    // local time and back.
    const { title, from, to, fullDay, organizer } = getFormStateFromEvent(event);
    // `event` comes after the other changes and is merged field by field. Otherwise, a change of
    // the title alone would drop the dates.
    const request = {
      uri: { uid: event.uid, calendar, recurrenceID: event.recurrenceID },
      organizerEmail: organizer.email,
      ...changes,
      event: { title, from, to, fullDay, ...changes.event },
    };
    const mutation = buildEventUpdate(client.cache, request);
    if (!mutation) return null;
    // Keeps Apollo from writing the response to the cache, so that a wrong update by
    // `storeEventUpdate` can't be hidden by it.
    const { data } = await client.mutate({ ...mutation, fetchPolicy: 'no-cache' });
    storeEventUpdate(client.cache, request, getOutcome(request, data!));
    return data;
  }
  const listCached = () => client.readQuery({ query: FetchEventsQuery, variables: range })?.events as Event[];
  return { calendar, client, requests, list, listCached, save };
}

const daily = makeRecurrence({ freq: RecurrenceFreq.DAILY, count: 5 }) as EventInput['recurrence'];
/**
 * Cuts the day and the UTC time out of the ISO string: "2021-03-01T07:00:00.000Z" becomes
 * "01T07:00".
 */
const toText = ({ from, title }: Event) => `${from.toISOString().slice(8, 16)} ${title}`;
/**
 * The first edge isn't one of the guests that the tests add, so it is left out.
 */
const emailsOf = ({ attendeesConnection }: Event) =>
  attendeesConnection.edges.map(({ node }) => node.user.email).slice(1);

// Months count from zero, so [2021, 2, 13] is 13 March. With an end two days later the event
// covers 13 and 14 March, and New York changes its clock on the 14th.
it.each([
  ['Europe/Moscow', [2021, 2, 20]],
  ['America/New_York', [2021, 2, 20]],
  ['Pacific/Tongatapu', [2021, 2, 20]],
  // The clock changes on the event's last day.
  ['America/New_York', [2021, 2, 13]],
  ['Europe/Berlin', [2021, 2, 27]],
] as const)('a full-day event keeps its dates in %s when only its title changes: %j', async (zone, day) => {
  // Has to come before the dates are created, because they are midnights in the local time zone.
  vi.stubEnv('TZ', zone);
  const [year, month, date] = day;
  const from = new Date(year, month, date);
  const to = addDays(from, 2);
  const dates = { from, to, fullDay: true };
  const { list, save } = await setUp({ ...dates, ...toStoredDates(dates) });
  const [event] = await list();
  // Without `updatedFields` all fields count as changed, so the dates are sent along with the
  // title and would shift if the conversions didn't match.
  await save(event!, { event: { title: 'Отпуск' } as UpdateEventRequest['event'] });
  expect(getFormStateFromEvent((await list())[0]!)).toMatchObject({ ...dates, title: 'Отпуск' });
});

it('changes one occurrence of a series, or splits off a series that begins with it', async () => {
  const { list, save, requests } = await setUp({
    recurrence: daily,
    attendees: [guest('a@example.com'), guest('b@example.com')],
  });
  // Both occurrences are read before the first save, so the second save works with an event that
  // was loaded earlier.
  const [, second, third] = await list();
  const title = (text: string) => ({ event: { title: text } as UpdateEventRequest['event'] });
  await save(second!, { ...title('Одна'), recurrenceRange: RecurrenceRange.ONE });
  await save(third!, {
    ...title('Новая'),
    recurrenceRange: RecurrenceRange.FOLLOWING,
    attendees: [guest('b@example.com'), guest('c@example.com')],
    deletedAttendees: ['a@example.com'],
    reminders: [{ type: ReminderType.push, interval: 60 }],
  });

  // The split-off series is new and is addressed as a whole, hence `ALL` instead of `FOLLOWING`.
  // The reminders still go to the UID of the old series.
  expect(requests.at(-1)!.variables).toMatchObject({
    remindersInput: { event: 'EVENT' },
    recurrenceRange: RecurrenceRange.ALL,
  });
  const events = await list();
  expect(events.map(toText)).toEqual([
    '01T07:00 Планёрка',
    '02T07:00 Одна',
    '03T07:00 Новая',
    '04T07:00 Новая',
    '05T07:00 Новая',
  ]);
  // The first two events stay in the old series with its guests. The other three belong to the new
  // one, where one guest was removed and another added.
  expect(events.map(emailsOf)).toEqual([
    ['a@example.com', 'b@example.com'],
    ['a@example.com', 'b@example.com'],
    ...Array(3).fill(['b@example.com', 'c@example.com']),
  ]);
});

const ONE = RecurrenceRange.ONE;
const FOLLOWING = RecurrenceRange.FOLLOWING;
const ALL = RecurrenceRange.ALL;
const { TITLE, FROM, ATTENDEES, REMINDER, RECURRENCE, CALENDAR } = EditFields;
/**
 * Counts from the third occurrence, 3 March at 07:00 UTC. With 2 the event runs from 09:00 to
 * 10:00, and with 24 the hours roll over to 4 March. It lasts an hour instead of half an hour, so
 * the end changes by more than the start.
 */
const laterBy = (hours: number) => ({
  from: new Date(Date.UTC(2021, 2, 3, 7 + hours)),
  to: new Date(Date.UTC(2021, 2, 3, 8 + hours)),
});
const change = (fields: object) => fields as UpdateEventRequest['event'];

it.each<[string, RecurrenceRange, EditFields[], Partial<UpdateEventRequest>]>([
  ['another title', ONE, [TITLE], { event: change({ title: 'Новая' }) }],
  ['another title', FOLLOWING, [TITLE], { event: change({ title: 'Новая' }) }],
  ['another title', ALL, [TITLE], { event: change({ title: 'Новая' }) }],
  ['another time', ONE, [FROM], { event: change(laterBy(2)) }],
  ['another time', FOLLOWING, [FROM], { event: change(laterBy(2)) }],
  // Each occurrence gets the address that the next one had.
  ['another day', ALL, [FROM], { event: change(laterBy(24)) }],
  [
    'other attendees',
    FOLLOWING,
    [ATTENDEES],
    {
      attendees: [guest('b@example.com'), guest('c@example.com')],
      deletedAttendees: ['a@example.com'],
    },
  ],
  ['reminders', ONE, [REMINDER, TITLE], { reminders: [{ type: ReminderType.push, interval: 60 }] }],
  ['no repetition', FOLLOWING, [RECURRENCE], { recurrence: null }],
  ['another calendar', ONE, [CALENDAR, TITLE], { newCalendar: 'OTHER' }],
  ['another calendar', FOLLOWING, [CALENDAR, TITLE], { newCalendar: 'OTHER' }],
])('cache and server match after a save with %s: %s', async (_, recurrenceRange, updatedFields, changes) => {
  const attendees = [guest('a@example.com'), guest('b@example.com')];
  const { client, list, listCached, save } = await setUp({ recurrence: daily, attendees });
  const input = { uid: 'OTHER', title: 'Работа', color: '#86DE8C' };
  await client.mutate({ mutation: CreateCalendarMutation, variables: { input } });
  // Brings the new calendar into the cached list before an event is moved to it.
  await client.query({ query: CalendarsListQuery, fetchPolicy: 'network-only' });

  // The third of five occurrences has others before and after it, so a change that reaches too far
  // or not far enough shows up.
  const [, , third] = await list();
  await save(third!, { ...changes, recurrenceRange, updatedFields });
  // Picks the fields to compare, including the key, since a save can change an event's address as
  // well as its content.
  const toComparable = (event: Event) => ({
    line: toText(event),
    end: event.to,
    key: eventKey(event),
    color: event.calendar.color,
    emails: emailsOf(event),
    count: event.attendeesCount,
    reminders: stripTypenames(event.reminders),
    isVirtual: event.isVirtual,
  });
  // Must be read before `list`, whose response would overwrite the cached events and make the
  // comparison pass regardless.
  const cached = listCached().map(toComparable);
  expect(cached).toEqual((await list()).map(toComparable));
});

it('ends a repetition and moves the event to another calendar in one request', async () => {
  const { client, list, save } = await setUp({ recurrence: daily });
  const input = { uid: 'OTHER', title: 'Работа', color: '#86DE8C' };
  await client.mutate({ mutation: CreateCalendarMutation, variables: { input } });
  const [event] = await list();
  // Without a `recurrenceID` the request addresses the series as a whole instead of its first
  // occurrence.
  await save({ ...event!, recurrenceID: null }, { recurrence: null, newCalendar: 'OTHER' });
  const events = await list();
  expect(events.map(toText)).toEqual(['01T07:00 Планёрка']);
  expect(events[0]!.calendar.uid).toBe('OTHER');
});

it('sends what changed and nothing else', async () => {
  const { list, save, requests } = await setUp({ title: '', attendees: [guest('a@example.com')] });
  const [event] = await list();
  // Null from `save` means that no mutation was built, so nothing was sent.
  const updatedFields = [EditFields.ATTENDEES];

  // Somebody else has made the same change already.
  expect(await save(event!, { attendees: [guest('a@example.com')], updatedFields })).toBeNull();
  // Attendees that are missing in the form may never have been loaded.
  expect(await save(event!, { attendees: [], updatedFields })).toBeNull();

  // Contains a quote and a backslash. Attendees aren't among the mutation's variables but are
  // written into its text, which they would break if they weren't escaped.
  const oddEmail = String.raw`"b\"@example.com`;
  const attendees = [guest('a@example.com'), guest(oddEmail)];
  await save(event!, { attendees, updatedFields });
  expect(emailsOf((await list())[0]!)).toEqual(['a@example.com', oddEmail]);

  // The placeholder for untitled events isn't sent as a title.
  await save(event!, {});
  expect(requests.at(-1)!.variables.event).toMatchObject({ title: '' });

  await save(event!, { updatedFields: [EditFields.TO] });
  // The three date fields are sent together even if only the end has changed, while the title is
  // left out.
  expect(Object.keys(requests.at(-1)!.variables.event as object).sort()).toEqual(['from', 'fullDay', 'to']);
});
