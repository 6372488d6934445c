/*
 * Tests how the back end handles recurring events, from creating a series to changing, splitting,
 * answering and deleting parts of it, along with all-day events, paging and errors. A fresh back
 * end with a fixed clock is set up before each test, and requests go through it as GraphQL text or
 * as the client's own queries. The first tests spell out their requests; the table at the end runs
 * short lists of steps built by small helper functions and compares the events that remain.
 * Expected times are in UTC, while the series themselves follow the user's time zone.
 */
import {
  AttendeeRole,
  AttendeeStatus,
  CreateEventMutation,
  DeleteEventMutation,
  type EventInput,
  FetchAttendeesEventQuery,
  FetchEventQuery,
  FetchEventsQuery,
  ReactEventMutation,
  RecurrenceFreq,
  RecurrenceRange,
  ReminderType,
  type Time,
} from '@quillon/calendar-api';
import { beforeEach, expect, it } from 'vitest';
import { createTestBackend } from './testing';

/**
 * Fixed clock of the back end, 11:00 on 1 March in Moscow. Results therefore don't depend on the
 * day on which the tests run.
 */
const now = new Date('2021-03-01T08:00:00Z');
/**
 * Moscow stays at UTC+3 all year, so 10:00 there is 07:00 UTC in each test that uses this zone,
 * with no clock change in between.
 */
const timezone = { name: 'Europe/Moscow' };
const guest = (email: string) => ({ email, role: AttendeeRole.REQUIRED });
/**
 * A selection of fields, pasted into the mutations below wherever they need the address of the
 * resulting event.
 */
const address = 'uid recurrenceID calendar { uid }';

/**
 * Both variables are replaced before each test, and the helpers read them only when called. A test
 * that swaps the back end has to fetch the calendar again before it uses createSeries or uri.
 */
let backend: ReturnType<typeof createTestBackend>;
let calendar: string;

// Starting anew keeps the changes of one test out of the next. The calendar's UID is asked for
// because the back end assigns it when it sets up the user.
beforeEach(async () => {
  backend = createTestBackend({ set: 'empty', now, user: { timezone } });
  const { calendars } = await backend.request<{ calendars: { uid: string }[] }, object>(
    '{ calendars { uid } }',
  );
  calendar = calendars[0]?.uid ?? '';
});

/** Creates a daily series with five occurrences from 1 March, by default at 10:00 in Moscow. */
async function createSeries(changes: Partial<EventInput> = {}) {
  // The changes are spread last and so win over the defaults. An explicit undefined is copied as
  // well: recurrence: undefined removes the daily rule and gives a single event.
  const input: EventInput = {
    uid: 'SERIES',
    calendar,
    title: 'Планёрка',
    from: '2021-03-01T07:00:00Z',
    to: '2021-03-01T07:30:00Z',
    fullDay: false,
    recurrence: {
      freq: RecurrenceFreq.DAILY,
      interval: 1,
      count: 5,
      weekdays: null,
      monthdays: null,
      months: null,
      until: null,
    },
    ...changes,
  };
  await backend.request(CreateEventMutation, { input });
}

/** Fetches the events from 25 February to 13 March with the client's query. Returns them as "day time title". */
async function list(): Promise<string[]> {
  // The range covers the series on both sides, so occurrences that wrongly slip to an earlier or
  // later day show up too. No day number occurs twice in it, which lets the lines do without the
  // month.
  const range = { from: '2021-02-25T00:00:00Z', to: '2021-03-14T00:00:00Z' };
  const { events } = await backend.request(FetchEventsQuery, range);
  // From 2021-03-04T12:00:00.000Z the slice takes 04T12:00, and the line begins with "04 12:00".
  return events.map(({ from, title }) => `${String(from).slice(8, 16).replace('T', ' ')} ${title}`);
}

/**
 * The recurrence ID names an occurrence by its start within the series, even after the occurrence
 * itself was moved. With null, the address means the event or series as a whole.
 */
const uri = (recurrenceID: Time | null, uid = 'SERIES') => ({ uid, calendar, recurrenceID });
/**
 * Start of the third occurrence of the default series, 10:00 in Moscow on 3 March.
 */
const third = '2021-03-03T07:00:00.000Z';

/**
 * GraphQL runs the root fields of a mutation one after another, so the occurrence is singled out
 * by createOverride before updateEvent changes it.
 */
const updateOne = `
  mutation UpdateEvent($uri: EventURI!, $recurrenceRange: RecurrenceRange, $event: UpdateEventInput!) {
    override: createOverride(uri: $uri) { ${address} }
    event: updateEvent(uri: $uri, recurrenceRange: $recurrenceRange, event: $event) { title from ${address} }
  }
`;
/**
 * The dot doesn't match a line break, so only the line with the override is removed. The remaining
 * field still uses all three variables, as validation demands.
 */
const updateAll = updateOne.replace(/override:.*/, '');

/**
 * The split has to stand first: $uri names the new series, which exists only after it, while
 * $oldUri names the occurrence in the old one.
 */
const updateFollowing = `
  mutation UpdateEvent(
    $uri: EventURI!, $oldUri: EventURI!, $newUID: UID!
    $recurrenceRange: RecurrenceRange, $event: UpdateEventInput!, $remindersInput: UpdateRemindersInput!
  ) {
    split: splitFromFollowing(uri: $oldUri, newUID: $newUID) { ${address} }
    appendAttendee0: appendAttendee(
      uri: $uri, input: {attendee: {email: "p.kozlov@example.com", role: REQUIRED}}, recurrenceRange: ALL
    ) { email name role status }
    reminders: updateReminders(input: $remindersInput) { type interval }
    event: updateEvent(uri: $uri, recurrenceRange: $recurrenceRange, event: $event) { title from ${address} }
  }
`;

// Runs a split on a series that already contains a changed occurrence, which has to move to the
// new series with its own title and time.
it('changes a daily series from its third occurrence on', async () => {
  await createSeries();
  const visit = { title: 'Приём гостей', from: '2021-03-04T12:00:00Z', to: '2021-03-04T13:00:00Z' };
  // Moves the fourth occurrence from 07:00 to 12:00 UTC before the split, so that the later change
  // has something it must leave alone.
  await backend.request(updateOne, {
    uri: uri('2021-03-04T07:00:00Z'),
    recurrenceRange: 'ONE',
    event: visit,
  });
  // SERIES keeps 1 and 2 March and LATER takes over 3 to 5 March. Within LATER the times move from
  // 07:00 to 08:00, except on 4 March, where the visit stays at 12:00. The reminders are addressed
  // to SERIES although the split has already happened.
  await backend.request(updateFollowing, {
    oldUri: uri(third),
    newUID: 'LATER',
    uri: uri(third, 'LATER'),
    recurrenceRange: 'ALL',
    event: { title: 'Новая планёрка', from: '2021-03-03T08:00:00Z', to: '2021-03-03T08:30:00Z' },
    remindersInput: { event: 'SERIES', calendar, reminders: [{ type: ReminderType.push, interval: 60 }] },
  });

  expect(await list()).toEqual([
    '01 07:00 Планёрка',
    '02 07:00 Планёрка',
    '03 08:00 Новая планёрка',
    '04 12:00 Приём гостей',
    '05 08:00 Новая планёрка',
  ]);
  // Reads the names through the client's query, which shows that a guest invited by address alone
  // is returned with a name.
  const attendeesOf = async (eventUID: string) => {
    const { event } = await backend.request(FetchAttendeesEventQuery, { eventUID, calendarUID: calendar });
    return event.attendeesConnection.edges.map(({ node }) => node.user.name);
  };
  // The guest was added after the split and only to LATER, so the old series must still list
  // nobody but the organizer.
  expect(await attendeesOf('SERIES')).toEqual(['Анна Соколова']);
  expect(await attendeesOf('LATER')).toEqual(['Анна Соколова', 'Пётр Козлов']);
  // Reminders set on the old series after the split have to be found on both.
  for (const eventUID of ['SERIES', 'LATER']) {
    const { event } = await backend.request(FetchEventQuery, {
      eventUID,
      calendarUID: calendar,
      recurrentID: null,
    });
    expect(event.reminders).toEqual([{ type: 'push', interval: 60 }]);
  }
});

it('keeps an occurrence that was changed alone while the series moves around it', async () => {
  await createSeries();
  const event = { title: 'Планёрка с гостем', from: '2021-03-02T12:00:00Z', to: '2021-03-02T13:00:00Z' };
  await backend.request(updateOne, { uri: uri('2021-03-02T07:00:00Z'), recurrenceRange: 'ONE', event });
  // Index 1 is 2 March, now at 12:00 instead of 07:00 UTC.
  expect((await list())[1]).toBe('02 12:00 Планёрка с гостем');

  // Addresses the third occurrence but changes them all: its start moves from 07:00 to 06:00, so
  // the whole series moves back by an hour. The occurrence of 2 March has its own time and title
  // and keeps both.
  const { event: updatedEvent } = await backend.request<{ event: { recurrenceID: string } }, object>(
    updateAll,
    {
      uri: uri(third),
      recurrenceRange: 'ALL',
      event: { title: 'Сверка', from: '2021-03-03T06:00:00Z', to: '2021-03-03T06:15:00Z' },
    },
  );
  // The ID follows the new start of the series, 06:00, so the ID used in the request no longer
  // names this occurrence. It comes back in the basic form, unlike the starts of events.
  expect(updatedEvent.recurrenceID).toBe('20210303T060000Z');
  expect(await list()).toEqual([
    '01 06:00 Сверка',
    '02 12:00 Планёрка с гостем',
    '03 06:00 Сверка',
    '04 06:00 Сверка',
    '05 06:00 Сверка',
  ]);
});

// All three rows address 3 March. ONE removes just that day, FOLLOWING removes 3 to 5 March, and
// ALL leaves nothing, not even the earlier days.
it.each([
  [RecurrenceRange.ONE, ['01', '02', '04', '05']],
  [RecurrenceRange.FOLLOWING, ['01', '02']],
  [RecurrenceRange.ALL, []],
])('deletes %s from the third occurrence', async (recurrenceRange, days) => {
  await createSeries();
  await backend.request(DeleteEventMutation, {
    event: { uid: 'SERIES', calendar, recurrenceID: third, recurrenceRange },
  });
  expect((await list()).map((line) => line.slice(0, 2))).toEqual(days);
});

it('keeps the local time of a series when the clocks change', async () => {
  // This user lives in another zone, so the back end from beforeEach is replaced, and the calendar
  // must be fetched anew because the old UID belongs to the old one.
  backend = createTestBackend({ set: 'empty', now, user: { timezone: { name: 'America/New_York' } } });
  const { calendars } = await backend.request<{ calendars: { uid: string }[] }, object>(
    '{ calendars { uid } }',
  );
  calendar = calendars[0]?.uid ?? '';
  // 10:00 in New York; summer time begins there on 14 March 2021.
  await createSeries({ from: '2021-03-12T15:00:00Z', to: '2021-03-12T15:30:00Z' });
  // The range holds all five occurrences, two before the clock change and three after it.
  const range = { from: '2021-03-12T00:00:00Z', to: '2021-03-20T00:00:00Z' };
  const { events } = await backend.request(FetchEventsQuery, range);
  // The slice keeps day and hour. 10:00 in New York is 15:00 UTC in winter and 14:00 UTC in
  // summer, so the hour drops from 14 March on, when the clocks have already changed by 10:00.
  expect(events.map(({ from }) => String(from).slice(8, 13))).toEqual([
    '12T15',
    '13T15',
    '14T14',
    '15T14',
    '16T14',
  ]);
});

// Splitting at the very first occurrence is an edge case, since it leaves no occurrence to the old
// series.
it('turns the first occurrence and all following ones into a single event', async () => {
  await createSeries();
  const first = '2021-03-01T07:00:00Z';
  await backend.request(
    `mutation UpdateEvent(
      $uri: EventURI!, $oldUri: EventURI!, $newUID: UID!, $recurrenceInput: UpdateEventRecurrenceInput!
    ) {
      split: splitFromFollowing(uri: $oldUri, newUID: $newUID) { ${address} }
      recurrence: updateEventRecurrence(uri: $uri, input: $recurrenceInput) { ${address} }
    }`,
    { oldUri: uri(first), newUID: 'LATER', uri: uri(first, 'LATER'), recurrenceInput: { recurrence: null } },
  );
  // A single line proves two things: LATER has lost its other four occurrences, and no empty or
  // doubled remainder of SERIES is listed on 1 March.
  expect(await list()).toEqual(['01 07:00 Планёрка']);
});

it('cuts off the time of day of all-day events', async () => {
  // Midnight in Moscow instead of UTC, as sent by a client that doesn't convert the days.
  await createSeries({
    fullDay: true,
    recurrence: undefined,
    from: '2021-03-04T21:00:00Z',
    to: '2021-03-05T21:00:00Z',
  });
  // The recurrence ID is null because the event doesn't repeat.
  const { event } = await backend.request(FetchEventQuery, {
    eventUID: 'SERIES',
    calendarUID: calendar,
    recurrentID: null,
  });
  // The day is taken from the UTC date as sent: 21:00 on 4 March becomes midnight on 4 March. It
  // is neither rounded up nor read in Moscow time, which would both give 5 March.
  expect([event.from, event.to]).toEqual(['2021-03-04T00:00:00.000Z', '2021-03-05T00:00:00.000Z']);
});

it('includes the organizer in the attendees and returns them in pages', async () => {
  // Three guests and the organizer make four attendees, one more than fits on a page of three.
  const attendees = ['a@x.org', 'b@x.org', 'c@x.org'].map(guest);
  await createSeries({ attendees });
  // Without a cursor this fetches the first page, otherwise the page after the attendee to whom
  // the cursor belongs.
  const page = async (cursor?: string) => {
    const variables = { eventUID: 'SERIES', calendarUID: calendar, firstAttendees: 3, cursor };
    return (await backend.request(FetchAttendeesEventQuery, variables)).event.attendeesConnection;
  };
  const first = await page();
  expect(first.edges.map(({ node }) => node.user.email)).toEqual([
    'anna.sokolova@example.com',
    'a@x.org',
    'b@x.org',
  ]);
  expect(first.pageInfo.hasNextPage).toBe(true);
  // Continues after the last edge of the first page. One attendee is left, so the second page is
  // shorter and reports no further page.
  const second = await page(first.edges.at(-1)?.cursor);
  expect(second.edges.map(({ node }) => node.user.email)).toEqual(['c@x.org']);
  expect(second.pageInfo.hasNextPage).toBe(false);
});

it('runs the fields of a change in order and keeps what succeeded before a failure', async () => {
  await createSeries({ recurrence: undefined });
  // Uses send, which hands over status and body, because request rejects when the answer contains
  // errors. The first field fails as the address is not among the attendees, the second succeeds,
  // and the third fails as there is no such calendar.
  const { status, body } = await backend.send(
    `mutation UpdateEvent($uri: EventURI!, $event: UpdateEventInput!, $calendarInput: MoveEventToCalendarInput!) {
      deleteAttendee0: deleteAttendee(uri: $uri, input: {attendee: "nobody@x.org"}) { email name role status }
      event: updateEvent(uri: $uri, event: $event) { title }
      calendar: moveEventToCalendar(input: $calendarInput) { uid }
    }`,
    {
      uri: uri(null),
      event: { title: 'Новое имя' },
      calendarInput: { uid: 'SERIES', oldCalendar: calendar, newCalendar: 'NOWHERE' },
    },
  );
  // Errors of single fields don't change the HTTP status, so a client has to look into the body.
  expect(status).toBe(200);
  // The new title stands between two nulls: the earlier failure didn't prevent the change, and the
  // later one didn't undo it.
  expect(body.data).toEqual({ deleteAttendee0: null, event: { title: 'Новое имя' }, calendar: null });
  // The path of an error begins with the alias from the request, which tells the client which of
  // its changes failed.
  expect(body.errors?.map(({ path }) => path?.[0])).toEqual(['deleteAttendee0', 'calendar']);
});

it('reports a missing event with its UID', async () => {
  const event = { uid: 'NOTHING', calendar };
  // The pattern is anchored at both ends, so the message must end with the UID and contain nothing
  // more.
  await expect(backend.request(DeleteEventMutation, { event })).rejects.toThrow(
    /^event was not found by value NOTHING$/,
  );
});

it('applies a response to one invitation, to the following ones or to the whole series', async () => {
  // The back end is created without the empty set, because this test needs an invitation from its
  // sample data. The calendar variable still belongs to the previous back end, so the requests
  // below take the calendar from the event itself.
  backend = createTestBackend({ now, user: { timezone } });
  const range = { from: '2021-03-01T00:00:00Z', to: '2021-03-22T00:00:00Z' };
  // Picks the invitation by its title; it occurs three times within the range.
  const read = async () =>
    (await backend.request(FetchEventsQuery, range)).events.filter(
      ({ title }) => title === 'Разбор инцидентов',
    );
  // Reads the events anew before each response, since a previous response may have changed their
  // addresses, then answers the one at the index and returns the status of all three.
  const react = async (index: number, status: AttendeeStatus, recurrenceRange: RecurrenceRange | null) => {
    const event = (await read())[index];
    if (!event) throw new Error('no such invitation');
    const { uid, recurrenceID } = event;
    const input = { uid, calendar: event.calendar.uid, recurrenceID, status, recurrenceRange };
    await backend.request(ReactEventMutation, { input });
    return (await read()).map((item) => item.status);
  };
  const { ACCEPTED, DECLINED, NEEDS_ACTION, TENTATIVE } = AttendeeStatus;
  // The responses build on each other. The first touches one occurrence, and the second covers the
  // second and third but leaves the first tentative. The last has no range, which means the whole
  // series, and so it also replaces the two earlier answers.
  expect(await react(0, TENTATIVE, RecurrenceRange.ONE)).toEqual([TENTATIVE, NEEDS_ACTION, NEEDS_ACTION]);
  expect(await react(1, DECLINED, RecurrenceRange.FOLLOWING)).toEqual([TENTATIVE, DECLINED, DECLINED]);
  expect(await react(2, ACCEPTED, null)).toEqual([ACCEPTED, ACCEPTED, ACCEPTED]);
});

/**
 * A step is a function that hasn't run yet. The table below is built while the tests are being
 * collected, before beforeEach has created a back end, so nothing may be sent at that point.
 */
type Step = () => Promise<unknown>;
/**
 * Turns a month and day into an instant in 2021: at('03-03') is 2021-03-03T07:00:00Z, the default
 * start of an occurrence.
 */
const at = (day: string, time = '07:00') => `2021-${day}T${time}:00Z`;
const times = (day: string, from: string, to: string) => ({ from: at(day, from), to: at(day, to) });
/**
 * Uses the mutation without createOverride even for ONE, so updateEvent has to single out the
 * occurrence by itself. The address is built inside the inner function, because the calendar is
 * known only when the step runs.
 */
const change =
  (recurrenceID: string, recurrenceRange: 'ONE' | 'ALL', event: object, uid?: string): Step =>
  () =>
    backend.request(updateAll, { uri: uri(recurrenceID, uid), recurrenceRange, event });
/**
 * With null as the ID the request names the series itself, which is valid for ALL but refused for
 * ONE.
 */
const remove =
  (recurrenceID: string | null, recurrenceRange: RecurrenceRange): Step =>
  () =>
    backend.request(DeleteEventMutation, { event: { ...uri(recurrenceID), recurrenceRange } });
/**
 * Replaces the recurrence rule. With null the event stops repeating.
 */
const repeat =
  (recurrenceID: string, recurrence: object | null, uid?: string): Step =>
  () =>
    backend.request(
      `mutation UpdateEvent($uri: EventURI!, $recurrenceInput: UpdateEventRecurrenceInput!) {
        recurrence: updateEventRecurrence(uri: $uri, input: $recurrenceInput) { ${address} }
      }`,
      { uri: uri(recurrenceID, uid), recurrenceInput: { recurrence } },
    );
/**
 * The new series always gets the UID LATER, so a case can split only once, and its later steps
 * pass this UID to address the new part.
 */
const split =
  (recurrenceID: string): Step =>
  () =>
    backend.request(
      `mutation UpdateEvent($uri: EventURI!) { split: splitFromFollowing(uri: $uri, newUID: "LATER") { ${address} } }`,
      { uri: uri(recurrenceID) },
    );
/**
 * Turns a step into one that succeeds only if the request is rejected. A string given to toThrow
 * needs to be just a part of the message, so the UID at its end doesn't matter.
 */
const fails =
  (step: Step, message = 'event was not found'): Step =>
  () =>
    expect(step()).rejects.toThrow(message);

const { ONE, ALL, FOLLOWING } = RecurrenceRange;
const monthly = { freq: RecurrenceFreq.MONTHLY };
/**
 * Moves the occurrence of 3 March to 12:00–13:00 and renames it. Several cases share this one
 * step, which works because it holds no state and uses whichever back end is current when it runs.
 */
const visit = change(at('03-03'), 'ONE', { title: 'Гости', ...times('03-03', '12:00', '13:00') });

// The expected occurrences are listed as "day start–end title", in UTC.
it.each<[string, Partial<EventInput>, Step[], string[]]>([
  [
    'changing the title of the whole series from a moved occurrence keeps all times',
    {},
    [visit, change(at('03-04'), 'ONE', { title: 'Отчёт' }), change(at('03-03'), 'ALL', { title: 'Сверка' })],
    [
      '03-01 07:00–07:30 Сверка',
      '03-02 07:00–07:30 Сверка',
      '03-03 12:00–13:00 Сверка',
      '03-04 07:00–07:30 Отчёт',
      '03-05 07:00–07:30 Сверка',
    ],
  ],
  [
    'changing the times of the whole series from a moved occurrence moves that one, too',
    { recurrence: { freq: RecurrenceFreq.DAILY, count: 3 } as EventInput['recurrence'] },
    [visit, change(at('03-03'), 'ALL', times('03-03', '14:00', '14:15')), remove(at('03-02', '14:00'), ONE)],
    ['03-01 14:00–14:15 Планёрка', '03-03 14:00–14:15 Гости'],
  ],
  [
    'making the whole series all-day from a moved occurrence keeps all dates',
    { recurrence: { freq: RecurrenceFreq.DAILY, count: 3 } as EventInput['recurrence'] },
    [
      visit,
      change(at('03-03'), 'ALL', { fullDay: true, from: at('03-03', '00:00'), to: at('03-04', '00:00') }),
      remove(at('03-02', '00:00'), ONE),
    ],
    ['03-01 00:00–00:00 Планёрка', '03-03 00:00–00:00 Гости'],
  ],
  [
    'a changed occurrence keeps its title and times when it is split off and made a single event',
    {},
    [
      visit,
      split(at('03-03')),
      change(at('03-03'), 'ALL', { title: 'Гости', ...times('03-03', '12:00', '13:00') }, 'LATER'),
      repeat(at('03-03'), null, 'LATER'),
    ],
    ['03-01 07:00–07:30 Планёрка', '03-02 07:00–07:30 Планёрка', '03-03 12:00–13:00 Гости'],
  ],
  [
    'a new recurrence rule keeps changes and deletions on days that it still includes',
    {},
    [
      visit,
      remove(at('03-05'), ONE),
      repeat(at('03-01'), { freq: RecurrenceFreq.DAILY, interval: 2, count: 4 }),
    ],
    ['03-01 07:00–07:30 Планёрка', '03-03 12:00–13:00 Гости', '03-07 07:00–07:30 Планёрка'],
  ],
  [
    'a new rule set from a later occurrence removes the first one if it does not include that day',
    {},
    [
      repeat(at('03-03'), {
        freq: RecurrenceFreq.WEEKLY,
        weekdays: [{ day: 'WE', offset: 0 }],
        until: at('03-12'),
      }),
    ],
    ['03-03 07:00–07:30 Планёрка', '03-10 07:00–07:30 Планёрка'],
  ],
  [
    'moving a monthly series to a day that its first month lacks skips that month',
    { ...times('02-28', '07:00', '07:30'), recurrence: monthly as EventInput['recurrence'] },
    [
      change(at('03-28'), 'ONE', { title: 'Итоги' }),
      change(at('04-28'), 'ALL', times('04-30', '07:00', '07:30')),
      remove(at('05-30'), ONE),
    ],
    ['03-30 07:00–07:30 Итоги', '04-30 07:00–07:30 Планёрка'],
  ],
  [
    'moving a monthly series to another weekday keeps a deletion whose new date is earlier',
    {
      ...times('02-08', '07:00', '07:30'),
      recurrence: { ...monthly, weekdays: [{ day: 'MO', offset: 2 }] } as EventInput['recurrence'],
    },
    [remove(at('06-14'), ONE), change(at('03-08'), 'ALL', times('03-09', '07:00', '07:30'))],
    ['02-09', '03-09', '04-13', '05-11'].map((day) => `${day} 07:00–07:30 Планёрка`),
  ],
  [
    'requests for missing occurrences fail instead of affecting the whole series',
    {},
    [
      remove(at('03-02'), ONE),
      fails(remove(at('03-02'), ONE)),
      fails(change(at('03-02'), 'ALL', { title: 'Сверка' })),
      fails(remove(null, ONE), 'begins with an occurrence'),
      remove(at('03-01'), ONE),
      remove(at('03-03'), FOLLOWING),
      fails(remove(null, ALL)),
    ],
    [],
  ],
])('%s', async (_, input, steps, expected) => {
  // Each case gets its own series. In the monthly one, moving 28 April to 30 April shifts the
  // whole series by two days: February has no 30th and drops out, the renamed 28 March becomes 30
  // March, and 30 May is deleted. In the weekday one, second Mondays become second Tuesdays, so
  // the deletion of 14 June has to move back to 8 June.
  await createSeries(input);
  // Steps run strictly in turn, because later ones address occurrences as the earlier ones left
  // them.
  for (const step of steps) await step();
  // The range ends on 20 June to limit the monthly series without an end, yet it still includes 8
  // June, where a lost deletion would show up.
  const range = { from: '2021-01-01T00:00:00Z', to: '2021-06-20T00:00:00Z' };
  const { events } = await backend.request(FetchEventsQuery, range);
  // The end is shown without its day, so an all-day event reads 00:00–00:00 although it ends on
  // the next day.
  const lines = events.map(({ from, to, title }) => {
    const [day, start] = String(from).slice(5, 16).split('T');
    return `${day} ${start}–${String(to).slice(11, 16)} ${title}`;
  });
  expect(lines).toEqual(expected);
  // Each event can be fetched by its address, and no two events have the same address.
  for (const { uid, recurrenceID, from } of events) {
    // Fetches each listed event by its own address. If two events with different starts shared an
    // address, both requests would return the same event, and one of the comparisons would fail.
    const { event } = await backend.request(FetchEventQuery, {
      eventUID: uid,
      calendarUID: calendar,
      recurrentID: recurrenceID,
    });
    expect(event.from).toBe(from);
  }
});
