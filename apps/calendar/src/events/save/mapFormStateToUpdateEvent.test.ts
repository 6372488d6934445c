/*
 * Saves changes of a repeating event to a test server and reads the series back, to check which
 * days, times and texts its occurrences then have. Each save takes the whole path from form to
 * server: `compareForms` finds the changed fields, `mapFormStateToUpdateEvent` and `fitToRange`
 * build the update, and `buildEventUpdate` makes the mutation. `setUp` creates a new world with
 * one series and returns `open` and `save`, which share its client. A test opens an occurrence,
 * saves it, and opens it again before a second save, because the form state must match what is
 * stored.
 */
import {
  CalendarsListQuery,
  CreateEventMutation,
  type Event,
  type EventInput,
  FetchEventsQuery,
  RecurrenceFreq,
  RecurrenceRange,
} from '@quillon/calendar-api';
import { addDays, addMinutes, format, startOfDay } from 'date-fns';
import { expect, test, vi } from 'vitest';
import { compareForms } from '../../helpers/eventForm/compareForms';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { getFormStateFromEvent } from '../../helpers/eventForm/formStateBuilders';
import { toStoredDates } from '../../helpers/events/fullDay';
import { followStart } from '../../helpers/recurrence/followStart';
import { RECURRENCE_DROPDOWN_OPTIONS_TYPES as Names } from '../../helpers/recurrence/names';
import { getRecurrenceOptions } from '../../helpers/recurrence/recurrenceOptions';
import { defaultRecurrence, makeRecurrence, type RecurrenceRule } from '../../helpers/recurrence/rule';
import { buildEventUpdate } from '../../hooks/events/buildEventUpdate';
import { stubPage } from '../../testing/stubPage';
import { createTestWorld } from '../../testing/testWorld';
import { fitToRange } from './fitToRange';
import { mapFormStateToUpdateEvent } from './mapFormStateToUpdateEvent';

stubPage();

const { DAILY, WEEKLY } = RecurrenceFreq;

/** Creates an event on every second day from Saturday, 27 February 2021, at 20:00 or full-day. */
async function setUp(zone: string, fullDay: boolean) {
  // Has to come before the dates below are made: `new Date(2021, 1, 27, 20)` means 20:00 in the
  // time zone of the process.
  vi.stubEnv('TZ', zone);
  const { client } = createTestWorld({
    set: 'empty',
    now: new Date('2021-03-01T08:00:00Z'),
    user: { timezone: { name: zone } },
  });
  const calendar = (await client.query({ query: CalendarsListQuery })).data!.calendars[0]!.uid;
  const from = new Date(2021, 1, 27, fullDay ? 0 : 20);
  const dates = { from, to: fullDay ? addDays(from, 1) : addMinutes(from, 30), fullDay };
  const recurrence = makeRecurrence({ freq: DAILY, interval: 2 }) as EventInput['recurrence'];
  // The stored dates are spread after the form's dates, so they win where both have the same
  // field.
  const input = { uid: 'EVENT', title: 'Планёрка', calendar, ...dates, ...toStoredDates(dates), recurrence };
  await client.mutate({ mutation: CreateEventMutation, variables: { input } });

  /** Returns the form states of the events on `day` and the following days. */
  async function open(day: Date, days: number): Promise<EventFormState[]> {
    // Skips the cache, so the tests compare what the server has stored and not what the client
    // expects.
    const { data } = await client.query({
      query: FetchEventsQuery,
      variables: { from: day, to: addDays(day, days), firstAttendees: 100 },
      fetchPolicy: 'network-only',
    });
    return (data!.events as Event[]).map((event) => getFormStateFromEvent(event));
  }
  // The range is added after the mapping, which doesn't set one. `fitToRange` needs it to decide
  // whether the rule is dropped, completed or left alone.
  async function save(initial: EventFormState, changes: Partial<EventFormState>, range: RecurrenceRange) {
    const current = { ...initial, ...changes };
    const updatedFields = compareForms(initial, current);
    const update = mapFormStateToUpdateEvent(current, initial, updatedFields);
    await client.mutate(buildEventUpdate(client.cache, fitToRange({ ...update, recurrenceRange: range }))!);
  }
  return { open, save };
}

// The third Monday of its month, a day after a clock change in New York.
const monday = (): Date => new Date(2021, 2, 15);

/**
 * `shift` is both the number of days that the event moves and the index of the expected column: 0
 * stays on 15 March, 1 goes to 16 March.
 */
const situations = [
  { zone: 'Europe/Moscow', fullDay: false, shift: 1 },
  { zone: 'America/New_York', fullDay: false, shift: 0 },
  { zone: 'America/New_York', fullDay: true, shift: 1 },
];

// Option, its text, number of days to load, expected dates, and expected dates if the event also moves to the next day.
test.each([
  [Names.EVERYDAY, 'Каждый день', 3, '15.03 16.03 17.03', '16.03 17.03 18.03'],
  [Names.WEEKDAYS, 'С понедельника по пятницу', 3, '15.03 16.03 17.03', '16.03 17.03 18.03'],
  [Names.EVERYWEEK, 'По понедельникам', 15, '15.03 22.03 29.03', '16.03 23.03 30.03'],
  [Names.EVERYMONTH, 'Каждое 15 число', 62, '15.03 15.04 15.05', '16.03 16.04 16.05'],
  [Names.EVERYMONTHWEEKDAY, 'Третий понедельник месяца', 64, '15.03 19.04 17.05', '16.03 20.04 18.05'],
  [Names.EVERYYEAR, 'Каждое 15 марта', 366, '15.03 15.03', '16.03 16.03'],
])(
  '%s, selected in a later occurrence for all events, repeats on the days that its text says',
  async (name, text, span, ...days) => {
    for (const { zone, fullDay, shift } of situations) {
      const { open, save } = await setUp(zone, fullDay);
      // Every second day from 27 February gives 1, 3, 5 and so on up to 15 March, so this Monday
      // has an occurrence, but it isn't the first of the series.
      const opened = (await open(monday(), 1)).find(({ from }) => from >= monday())!;
      const [from, to] = [addDays(opened.from, shift), addDays(opened.to, shift)];
      const { options } = getRecurrenceOptions(opened.recurrence, opened.from, false);
      const chosen = options!.find((option) => option.text === text)!;
      // The option is chosen for the old day and the rule then follows the new start. «По
      // понедельникам» picked on 15.03 with a shift of 1 has to become a rule for Tuesdays: 16.03
      // 23.03 30.03.
      const recurrence = followStart({ from: opened.from, recurrence: chosen.value }, from);
      await save(opened, { from, to, recurrence }, RecurrenceRange.ALL);

      // The number of days is just enough for the expected dates: 15 days from 15.03 end before
      // 30.03, which leaves the Mondays 15.03, 22.03 and 29.03.
      const saved = (await open(startOfDay(from), span)).filter((event) => event.from >= startOfDay(from));
      expect(saved.map((event) => format(event.from, 'dd.MM')).join(' ')).toBe(days[shift]);
      // Reads the rule from the second occurrence, so the option must also be recognized on a
      // later day than the one it was selected on.
      const { activeOption } = getRecurrenceOptions(saved[1]!.recurrence, saved[1]!.from, false);
      expect(activeOption.testId).toBe(name);
      // Selecting the same option again changes nothing.
      expect(compareForms(saved[1]!, { ...saved[1]!, recurrence: activeOption.value })).toEqual([]);
    }
  },
);

const { FOLLOWING, ALL } = RecurrenceRange;
const everyOtherDay = makeRecurrence({ freq: DAILY, interval: 2 });
/**
 * `own` is the occurrence that gets its own title and time. The other two keep those of the
 * series.
 */
const [before, own, next] = [
  '13.03 20:00–20:30 Планёрка',
  '15.03 14:30–15:15 Планёрка с директором',
  '17.03 20:00–20:30 Планёрка',
];

// With FOLLOWING, 13.03 stays and the new series copies the open occurrence, so 22.03 also has its
// title and 14:30. With ALL, 22.03 keeps the title and 20:00 of the series. The last `until` still
// includes 17.03, as 20:00 in New York is then 00:00 UTC on 18.03, but it excludes 19.03.
test.each<[string, RecurrenceRange, RecurrenceRule, string[]]>([
  ['no repetition', FOLLOWING, defaultRecurrence, [before, own]],
  ['no repetition', ALL, defaultRecurrence, [own]],
  [
    'another repetition',
    FOLLOWING,
    makeRecurrence({ freq: WEEKLY, count: 2 }),
    [before, own, own.replace('15.03', '22.03')],
  ],
  [
    'another repetition',
    ALL,
    makeRecurrence({ freq: WEEKLY, count: 5 }),
    [own, next.replace('17.03', '22.03')],
  ],
  ['another series end', FOLLOWING, { ...everyOtherDay, count: 2 }, [before, own, next]],
  ['another series end', ALL, { ...everyOtherDay, until: '2021-03-18T12:00:00Z' }, [before, own, next]],
])(
  'an occurrence that was changed alone keeps its content with %s: %s',
  async (_, range, recurrence, expected) => {
    const { open, save } = await setUp('America/New_York', false);
    const [opened] = await open(monday(), 1);
    const changes = {
      title: 'Планёрка с директором',
      from: new Date(2021, 2, 15, 14, 30),
      to: new Date(2021, 2, 15, 15, 15),
    };
    await save(opened!, changes, RecurrenceRange.ONE);
    const [changed] = await open(monday(), 1);
    // The form was opened again after the first save, so the repetition is its only change. Title
    // and time must survive although they don't count as changed here.
    await save(changed!, { recurrence }, range);
    const saved = await open(new Date(2021, 2, 13), 30);
    expect(
      saved.map(({ from, to, title }) => `${format(from, 'dd.MM HH:mm')}–${format(to, 'HH:mm')} ${title}`),
    ).toEqual(expected);
  },
);

// Unlike a change of time on the same day, a move to 16.03 takes the series along: April has the
// day and the time of the open occurrence. The description isn't taken over and stays with that
// occurrence.
test('a new repetition moves the series to the day of the open occurrence, which was moved alone', async () => {
  const { open, save } = await setUp('America/New_York', false);
  const [opened] = await open(monday(), 1);
  const moved = { from: new Date(2021, 2, 16, 14, 30), to: new Date(2021, 2, 16, 15), description: 'Зал 2' };
  await save(opened!, moved, RecurrenceRange.ONE);
  const [changed] = await open(addDays(monday(), 1), 1);
  const recurrence = makeRecurrence({ freq: RecurrenceFreq.MONTHLY });
  await save(changed!, { recurrence }, ALL);
  const saved = await open(monday(), 40);
  expect(saved.map(({ from, description }) => [format(from, 'dd.MM HH:mm'), description])).toEqual([
    ['16.03 14:30', 'Зал 2'],
    ['16.04 14:30', ''],
  ]);
});

// On 15.03 the day is unchanged, so the series stays at 20:00. On 17.03 it follows and becomes
// full-day. The zones lie on both sides of UTC: 20:00 on 15 March is already 16 March in UTC for
// Los Angeles, but still 15 March for Moscow.
test.each(['America/Los_Angeles', 'Europe/Moscow'])(
  'an occurrence that became full-day alone only moves its series if it is on another day: %s',
  async (zone) => {
    for (const [day, expected] of [
      [15, ['15.03 00:00 Выезд', '22.03 20:00 Планёрка']],
      [17, ['17.03 00:00 Выезд', '24.03 00:00 Планёрка']],
    ] as const) {
      const { open, save } = await setUp(zone, false);
      const opened = (await open(monday(), 1)).find(({ from }) => from >= monday())!;
      const from = new Date(2021, 2, day);
      await save(opened, { title: 'Выезд', fullDay: true, from, to: addDays(from, 1) }, RecurrenceRange.ONE);
      // Looks for the title because the series has an occurrence of its own on 17 March.
      const changed = (await open(from, 1)).find(({ title }) => title === 'Выезд')!;
      await save(changed, { recurrence: makeRecurrence({ freq: WEEKLY }) }, ALL);
      const saved = await open(monday(), 14);
      expect(saved.map((event) => `${format(event.from, 'dd.MM HH:mm')} ${event.title}`)).toEqual(expected);
    }
  },
);
