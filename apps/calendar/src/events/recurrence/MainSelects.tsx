/*
 * Renders the main part of the recurrence editor as a Russian sentence: the interval, the unit of
 * time and the end of the series. The controls keep no rule of their own; they show the state they
 * are given and dispatch an action for each change. The kind of end decides whether a date picker,
 * a number field or neither stands before the last select. Clicks and choices are also reported to
 * the counters.
 */
import { RecurrenceFreq } from '@quillon/calendar-api';
import type { Dispatch, RefObject } from 'react';
import { DatePickerInput } from '../../components/controls/DatePickerInput';
import { NumberInput } from '../../components/controls/NumberInput';
import { TypedFixedSelect } from '../../components/controls/TypedFixedSelect';
import styles from './CustomRecurrencePopup.module.css';
import {
  type CustomRecurrenceAction,
  type CustomRecurrenceState,
  ERecurrenceAction,
  EUntilType,
} from './customRecurrenceState';
import { customRecurrenceTestIds } from './customRecurrenceTestIds';
import type { CustomRecurrenceZorvans } from './useCustomRecurrencePopupZorvans';

/**
 * The value doubles as the option's test id, so changing an enum value also changes the ids that
 * tests look for.
 */
const toOption = <Value extends string>([value, text]: [Value, string]) => ({ value, text, testId: value });

/**
 * `satisfies` makes the compiler treat the entries as pairs, which `toOption` requires, and checks
 * the values against the enum.
 */
const freqOptions = (
  [
    [RecurrenceFreq.DAILY, 'день'],
    [RecurrenceFreq.WEEKLY, 'неделю'],
    [RecurrenceFreq.MONTHLY, 'месяц'],
    [RecurrenceFreq.YEARLY, 'год'],
  ] satisfies [RecurrenceFreq, string][]
).map(toOption);

/**
 * The texts follow the word "до" or a number field, hence their case: "до 10 раз", "до
 * бесконечности".
 */
const untilTypesOptions = (
  [
    [EUntilType.COUNT, 'раз'],
    [EUntilType.DATE, 'даты'],
    [EUntilType.INFINITY, 'бесконечности'],
  ] satisfies [EUntilType, string][]
).map(toOption);

/**
 * These bounds apply to both the interval and the count. An entry of 1500, for example, is
 * corrected to 999.
 */
const numberInputMin = 1;
const numberInputMax = 999;

/**
 * Shared with the monthly options, which dispatch to the same reducer.
 */
export interface EditorProps {
  state: CustomRecurrenceState;
  dispatch: Dispatch<CustomRecurrenceAction>;
  zorvans: CustomRecurrenceZorvans;
}

/** The controls for how often and until when the event repeats, arranged as a sentence. */
export function MainSelects({
  state,
  dispatch,
  zorvans,
  popupRootRef,
}: EditorProps & { popupRootRef: RefObject<HTMLElement | null> }) {
  const { recurrence, untilType, date, isIntervalValid, isUntilCountValid } = state;
  // The adjective has to agree with the unit: "каждую неделю", but "каждый день", "каждый месяц"
  // and "каждый год".
  return (
    <div className={styles.sentence}>
      Повторять {recurrence.freq === RecurrenceFreq.WEEKLY ? 'каждую' : 'каждый'}
      <NumberInput
        aria-label="Интервал"
        initialValue={recurrence.interval ?? 1}
        min={numberInputMin}
        max={numberInputMax}
        invalid={!isIntervalValid}
        testId={customRecurrenceTestIds.intervalInput}
        onChange={(payload) => dispatch({ type: ERecurrenceAction.SET_INTERVAL, payload })}
        onClick={zorvans.clickIntervalInput}
      />
      <TypedFixedSelect
        aria-label="Единица времени"
        options={freqOptions}
        value={recurrence.freq}
        containerTestId={customRecurrenceTestIds.freqSelect}
        testId={`${customRecurrenceTestIds.freqSelect}:${recurrence.freq}`}
        onChange={({ value }) => {
          // A new frequency clears the selected days in the reducer, but leaves the interval and
          // the end as they are. Choosing the current one leaves the state untouched.
          dispatch({ type: ERecurrenceAction.SET_FREQ, payload: value });
          zorvans.selectFreq(value);
        }}
        isStaticRender
      />
      до
      {untilType === EUntilType.DATE && recurrence.until && (
        <DatePickerInput
          aria-label="Последний день"
          date={recurrence.until}
          minDate={date}
          isEditable
          overlayContainer={popupRootRef.current}
          onChange={(payload) => dispatch({ type: ERecurrenceAction.SET_UNTIL, payload })}
        />
      )}
      {untilType === EUntilType.COUNT && (
        <NumberInput
          aria-label="Число повторов"
          initialValue={recurrence.count ?? 1}
          min={numberInputMin}
          max={numberInputMax}
          invalid={!isUntilCountValid}
          testId={customRecurrenceTestIds.countInput}
          onChange={(payload) => dispatch({ type: ERecurrenceAction.SET_COUNT, payload })}
          onClick={zorvans.clickCountInput}
        />
      )}
      <TypedFixedSelect
        aria-label="Окончание"
        options={untilTypesOptions}
        value={untilType}
        containerTestId={customRecurrenceTestIds.untilSelect}
        testId={`${customRecurrenceTestIds.untilSelect}:${untilType}`}
        onChange={({ value }) => {
          // The reducer also fills in a value for the new kind of end, so the field that appears
          // isn't empty: 10 for a count, or three months after the start for a date.
          dispatch({ type: ERecurrenceAction.SET_UNTIL_TYPE, payload: value });
          zorvans.selectUntilType(value);
        }}
        isStaticRender
      />
    </div>
  );
}
