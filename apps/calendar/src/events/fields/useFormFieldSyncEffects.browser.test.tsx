/*
 * Tests how reminders follow the calendar and how the repetition follows the start, using the real
 * form state. `open` prepares cached calendars and features, mounts the hook inside a form and
 * returns `change`, which edits the current state as a user would. The first two tests cover
 * reminders of new and saved events, and the last one covers repetition rules.
 */
import {
  AttendeeStatus,
  CalendarsQuery,
  FeaturesQuery,
  RecurrenceFreq,
  type ReminderRecord,
  ReminderType,
} from '@quillon/calendar-api';
import { expect, test } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { type EventFormState, getDefaultFormState } from '../../helpers/eventForm/EventFormState';
import { RECURRENCE_DROPDOWN_OPTIONS_TYPES } from '../../helpers/recurrence/names';
import { getRecurrenceDefaultOptions } from '../../helpers/recurrence/recurrenceOptions';
import { getRecurrenceText } from '../../helpers/recurrence/recurrenceText';
import { makeRecurrence } from '../../helpers/recurrence/rule';
import { createTestWorld } from '../../testing/testWorld';
import { wrapForm } from '../../testing/wrapForm';
import { useEventFormState } from '../state/EventFormStateProvider';
import { useFormFieldSyncEffects } from './useFormFieldSyncEffects';

const byMail: ReminderRecord = { interval: 900, type: ReminderType.email };
const atStart: ReminderRecord = { interval: 0, type: ReminderType.email };
/**
 * The only `notify` reminder. The test user has no features, so it is expected to be left out of
 * the form's reminders.
 */
const inCalendar: ReminderRecord = { interval: 300, type: ReminderType.notify };

interface Form {
  mode?: 'create' | 'edit';
  status?: AttendeeStatus;
  state?: Partial<EventFormState>;
}

/** Opens a form with the first calendar, whose reminders differ from those of the other calendars. */
async function open({ mode = 'create', status, state }: Form = {}) {
  const world = createTestWorld();
  // Queried first to get complete calendar records, which are then written back to the cache with
  // other reminders.
  const { data } = await world.client.query({ query: CalendarsQuery });
  const calendars = data!.calendars.map((calendar, index) => ({
    ...calendar,
    reminders: index ? [atStart] : [byMail, inCalendar],
  }));
  const [first, second] = calendars;
  world.client.writeQuery({ query: CalendarsQuery, data: { calendars } });
  // An empty list makes the features known. While they are unknown, `notify` reminders are kept,
  // and the first calendar would give two reminders instead of one.
  world.client.writeQuery({ query: FeaturesQuery, data: { user: { features: [] } } });

  // `state` comes last, so it overrides the defaults, even with an explicit `reminders:
  // undefined`.
  const eventFormState = { ...getDefaultFormState(), calendar: first!, ...state };
  const { result, act } = await renderHook(
    () => {
      const form = useEventFormState();
      useFormFieldSyncEffects({ ...form, mode, status });
      return form;
    },
    {
      wrapper: wrapForm(world.wrapper, eventFormState),
    },
  );
  // Changes only the current state, so the initial state shows what the effects wrote there
  // themselves.
  const change = (part: Partial<EventFormState>) =>
    act(() => result.current.setCurrentFormState((current) => ({ ...current, ...part })));
  return { result, change, second: second! };
}

test('a new event has the reminders of its calendar until the user changes them', async () => {
  const { result, change, second } = await open();
  // A function, because `result.current` is replaced on each render.
  const reminders = () => [
    result.current.currentFormState.reminders,
    result.current.initialFormState.reminders,
  ];
  expect(result.current.remindersLoaded).toBe(true);
  expect(reminders()).toEqual([[byMail], [byMail]]);

  await change({ calendar: second });
  expect(reminders()).toEqual([[atStart], [atStart]]);

  // An empty list is a choice too. It differs from `[atStart]`, so going back to the first
  // calendar leaves it empty, and the initial state keeps the reminders of the second one.
  await change({ reminders: [] });
  await change({ calendar: result.current.initialFormState.calendar });
  expect(reminders()).toEqual([[], [atStart]]);
});

// An accepted event without reminders stays without them. An unanswered one takes `[byMail]` from
// its calendar, but its own `[atStart]` differs from that and is kept.
test.each([
  [AttendeeStatus.ACCEPTED, undefined, undefined],
  [AttendeeStatus.NEEDS_ACTION, undefined, [byMail]],
  [AttendeeStatus.NEEDS_ACTION, [atStart], [atStart]],
])('a saved event answered with %s and reminders %j opens with %j', async (status, reminders, expected) => {
  const { result, change, second } = await open({ mode: 'edit', status, state: { reminders } });
  expect(result.current.currentFormState.reminders).toEqual(expected);
  // For a saved event only the current state is filled in, and the initial one keeps what was
  // saved.
  expect(result.current.initialFormState.reminders).toEqual(reminders);
  if (status !== AttendeeStatus.ACCEPTED) return;
  await change({ calendar: second });
  expect(result.current.currentFormState.reminders).toBeUndefined();
});

/**
 * Months count from zero, so these are days of February 2026. The 10th is the second Tuesday, the
 * 13th a Friday, the 14th a Saturday and the 26th the last Thursday.
 */
const february = (day: number) => new Date(2026, 1, day, 10);
const { WEEKDAYS, EVERYMONTHWEEKDAY } = RECURRENCE_DROPDOWN_OPTIONS_TYPES;
const everySecondWeek = makeRecurrence({ freq: RecurrenceFreq.WEEKLY, interval: 2 });

test.each([
  ['on working days', february(13), WEEKDAYS, february(14), 'По субботам и воскресеньям'],
  ['on the second Tuesday', february(10), EVERYMONTHWEEKDAY, february(26), 'Последний четверг месяца'],
  ['every second week', february(10), everySecondWeek, february(11), 'Каждую вторую неделю по средам'],
])('the repetition %s follows the start', async (_name, from, repetition, start, expected) => {
  // In the last row `repetition` is a rule and not a test id, so no option is found and
  // `everySecondWeek` is used.
  const option = getRecurrenceDefaultOptions(from).find(({ testId }) => testId === repetition);
  const recurrence = option?.value ?? everySecondWeek;
  const { result, change } = await open({ state: { from, recurrence } });
  // Compares identity: opening the form must not replace the rule.
  expect(result.current.currentFormState.recurrence).toBe(recurrence);
  await change({ from: start });
  expect(getRecurrenceText(result.current.currentFormState.recurrence, start)).toBe(expected);
});
