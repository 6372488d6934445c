/*
 * Runs sequences of actions through the form reducer and checks the slices that result. Each
 * sequence starts from the reducer's own default state, in which the create form is current, so
 * the tests share no state and their actions reach that form unless `setType` comes first. The
 * order within a sequence matters: calendars can be selected after their options are set, and a
 * series' choice is added to a list that is already filled.
 */
import { RecurrenceFreq, ReminderType } from '@quillon/calendar-api';
import { expect, test } from 'vitest';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import { makeRecurrence } from '../../helpers/recurrence/rule';
import { calendarsActionCreators } from '../calendarChoice/actions';
import { callActionCreators } from '../call/actions';
import { defaultFormState, form } from '../formReducer';
import { recurrenceOptionActionCreators } from '../recurrence/actions';
import { remindersActionCreators } from '../reminders/actions';
import type { StoreAction } from '../StoreAction';
import { setLocationInputValue, setLocationWithGeo, setTitleInputValue } from '../texts/actions';

const { setType, clearSaved } = formActionCreators;
/**
 * An action of an unmatched type makes the reducer return its initial state, and the actions are
 * then applied to it from left to right.
 */
const reduce = (...actions: StoreAction[]) => actions.reduce(form, form(undefined, { type: '' }));

test('actions reach the current form only, and emptying it leaves the other', () => {
  // `clearSaved` comes after the switch to the edit form, so it empties that title and leaves
  // "Новое" in the create form.
  const state = reduce(
    setTitleInputValue('Новое'),
    setType('edit'),
    setTitleInputValue('Старое'),
    clearSaved(),
  );
  expect(state.current).toBe('edit');
  expect(state.forms.create.title).toBe('Новое');
  expect(state.forms.edit.title).toBe('');
});

test('an unknown action returns the same state object', () => {
  const state = reduce(setTitleInputValue('Новое'));
  // `toBe` compares identity: an equal copy would fail here, and would look like a change to code
  // that compares states by reference.
  expect(form(state, { type: '@calendars/FETCH_START' })).toBe(state);
});

test('an emptied form keeps its calendars and its source', () => {
  const options = [{ text: 'Личный', value: 'personal', color: '#fff', isShared: false }];
  const { forms } = reduce(
    calendarsActionCreators.setCalendarsOptions(options),
    calendarsActionCreators.setCalendarValue('personal'),
    calendarsActionCreators.setCalendarValue('unknown'),
    callActionCreators.fetchSuccess('https://calls.example/1'),
    clearSaved(),
  );
  // The uid 'unknown' matches no option, so the earlier selection of 'personal' stays. Emptying
  // resets the call but not the calendars.
  expect(forms.create).toMatchObject({
    call: { stage: 'default' },
    calendars: { calendarsOptions: options, selectedCalendarOption: options[0] },
    source: defaultFormState.source,
  });
});

test('a new location text keeps the coordinates, and requesting a new call link removes the old one', () => {
  const geo = { latitude: 55.75, longitude: 37.62 };
  const { create } = reduce(
    setLocationWithGeo({ description: 'Москва', geo }),
    setLocationInputValue('Красная площадь'),
    callActionCreators.fetchSuccess('https://calls.example/1'),
    callActionCreators.fetch(),
  ).forms;
  expect(create.location).toEqual({ description: 'Красная площадь', geo });
  expect(create.call).toEqual({ stage: 'fetch' });
});

test('the intervals to choose from include those of the reminders', () => {
  const data = [{ interval: 300, type: ReminderType.push, isPast: false }];
  const { create } = reduce(remindersActionCreators.setRemindersSucceeded({ from: new Date(), data })).forms;
  // The reminder's 300 appears once and in ascending order. Option values may be strings, so they
  // are converted before the comparison.
  expect(create.reminders.intervalOptions.map(({ value }) => Number(value))).toEqual([
    0, 300, 900, 1800, 3600, 86400, 604800,
  ]);
});

test('a series can not be made a single event', () => {
  const from = new Date(2023, 2, 15);
  const getKeys = (freq: RecurrenceFreq | 'never') =>
    reduce(
      recurrenceOptionActionCreators.clearRecurrenceOption(),
      recurrenceOptionActionCreators.recurrenceEditOption({ recurrence: makeRecurrence({ freq }), from }),
    ).forms.create.recurrenceOptions.map(({ key }) => key);
  expect(getKeys(RecurrenceFreq.WEEKLY)).not.toContain('never');
  // The same steps with a rule that does not repeat keep the choice, so it is the rule's `freq`
  // that removes it above.
  expect(getKeys('never')).toContain('never');
});

test.each([
  ['Еженедельно по средам', 'Еженедельно по четвергам', { interval: 1 }],
  ['Каждую вторую неделю по средам', 'Каждую вторую неделю по четвергам', { interval: 2 }],
])('a series keeps its choices when it moves: %s, then %s', (text, movedText, { interval }) => {
  const { recurrenceOption, clearRecurrenceOption, recurrenceEditOption } = recurrenceOptionActionCreators;
  const [wednesday, thursday] = [new Date(2023, 2, 15), new Date(2023, 2, 16)];
  const recurrence = makeRecurrence({ freq: RecurrenceFreq.WEEKLY, interval });
  // The order is that of opening an event: fill the list with defaults, fit it to the start date,
  // then add the event's own rule.
  const open = [
    clearRecurrenceOption(),
    recurrenceOption(wednesday),
    recurrenceEditOption({ recurrence, from: wednesday }),
  ];
  const getTexts = (...actions: StoreAction[]) =>
    reduce(...actions).forms.create.recurrenceOptions.map((option) => option.text);
  const [opened, moved] = [getTexts(...open), getTexts(...open, recurrenceOption(thursday))];
  expect(opened).toContain(text);
  expect(moved).toContain(movedText);
  // Both days are working days, so the Monday-to-Friday choice fits both and the lengths can be
  // equal. A move to a Saturday would drop it.
  expect(moved).toHaveLength(opened.length);
  // Moving rebuilds the list from the defaults, which contain this choice, so it must be kept out
  // a second time.
  expect(moved).not.toContain('Не повторять');
});
