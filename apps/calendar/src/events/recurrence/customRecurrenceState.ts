/*
 * Holds the state of the recurrence editor and the rules for changing it. The initializer turns
 * the form's rule into an editable one, with a `Date` as its end and a frequency that is never
 * 'never'; the reducer applies the user's actions, and `toRecurrenceWithNever` converts the result
 * back. The reducer keeps a series from having both a count and an end date, and a rule from
 * having both weekdays and days of the month. Cleared number fields are recorded as flags beside
 * the rule, and `getResultText` turns them into messages.
 */
import { RecurrenceFreq, type RecurrenceWeekday } from '@quillon/calendar-api';
import { addMonths } from 'date-fns';
import { getRecurrenceText } from '../../helpers/recurrence/recurrenceText';
import {
  defaultRecurrence,
  getWeekday,
  makeRecurrence,
  type RecurrenceRule,
} from '../../helpers/recurrence/rule';

/** How a series ends. The values also serve as test ids and, in lower case, in counter names. */
export enum EUntilType {
  INFINITY = 'INFINITY',
  DATE = 'DATE',
  COUNT = 'COUNT',
}

export enum ERecurrenceAction {
  SET_FREQ = '@recurrence/SET_FREQ',
  SET_INTERVAL = '@recurrence/SET_INTERVAL',
  SET_WEEKDAYS = '@recurrence/SET_WEEKDAYS',
  SET_MONTH_DAYS = '@recurrence/SET_MONTH_DAYS',
  SET_COUNT = '@recurrence/SET_COUNT',
  SET_UNTIL = '@recurrence/SET_UNTIL',
  SET_UNTIL_TYPE = '@recurrence/SET_UNTIL_TYPE',
}

/**
 * The form's rule allows 'never' and stores the end as a string. The editor always works on a
 * repeating rule and needs a `Date` for the date picker.
 */
type EditedRule = Omit<RecurrenceRule, 'freq' | 'until'> & { freq: RecurrenceFreq; until: Date | null };

/** The state of the recurrence editor. */
export interface CustomRecurrenceState {
  recurrence: EditedRule;
  /**
   * Kept next to the rule, so that the matching field stays in place even while its number is
   * missing.
   */
  untilType: EUntilType;
  /** The event's start. */
  date: Date;
  /** False while the field is empty. The rule then keeps its last interval. */
  isIntervalValid: boolean;
  /**
   * False while the count field is empty. The rule keeps its last count, and choosing another kind
   * of end makes this true again.
   */
  isUntilCountValid: boolean;
}

/** A null payload means that the field was cleared. */
export type CustomRecurrenceAction =
  | { type: ERecurrenceAction.SET_FREQ; payload: RecurrenceFreq }
  | { type: ERecurrenceAction.SET_INTERVAL; payload: number | null }
  | { type: ERecurrenceAction.SET_WEEKDAYS; payload: RecurrenceWeekday[] }
  | { type: ERecurrenceAction.SET_MONTH_DAYS; payload: number[] }
  | { type: ERecurrenceAction.SET_COUNT; payload: number | null }
  | { type: ERecurrenceAction.SET_UNTIL; payload: Date }
  | { type: ERecurrenceAction.SET_UNTIL_TYPE; payload: EUntilType };

const defaultCount = 10;
/**
 * `addMonths` falls back to the last day of a shorter month: 31 January gives 30 April.
 */
const getDefaultUntil = (date: Date): Date => addMonths(date, 3);

const errors = {
  intervalAndCount: 'Выберите периодичность и ограничение количества раз повтора',
  interval: 'Выберите периодичность повтора',
  count: 'Выберите ограничение количества раз повтора',
};

/** The editor's default rule for an event that doesn't repeat. */
export const getPopupDefaultRecurrence = (date: Date): RecurrenceRule =>
  makeRecurrence({
    freq: RecurrenceFreq.WEEKLY,
    interval: 1,
    weekdays: [{ day: getWeekday(date), offset: null }],
  });

function getUntilType({ until, count }: RecurrenceRule): EUntilType {
  // An end date takes precedence over a count. A rule with neither is endless.
  if (until) return EUntilType.DATE;
  return count ? EUntilType.COUNT : EUntilType.INFINITY;
}

export function recurrenceInitializer({
  recurrence = defaultRecurrence,
  date,
}: {
  recurrence?: RecurrenceRule;
  date: Date;
}): CustomRecurrenceState {
  // An event that doesn't repeat opens with a weekly rule on its own weekday. `until` is taken out
  // here because it has to be converted to a `Date`.
  const { freq, until, ...rule } = recurrence.freq === 'never' ? getPopupDefaultRecurrence(date) : recurrence;
  return {
    recurrence: { ...rule, freq: freq as RecurrenceFreq, until: until ? new Date(until) : null },
    untilType: getUntilType(recurrence),
    date,
    isIntervalValid: true,
    isUntilCountValid: true,
  };
}

export function recurrenceReducer(
  state: CustomRecurrenceState,
  action: CustomRecurrenceAction,
): CustomRecurrenceState {
  // Builds a new state and leaves the old one alone. `rest` changes the fields around the rule,
  // such as the validity flags.
  const changeRule = (change: Partial<EditedRule>, rest: Partial<CustomRecurrenceState> = {}) => ({
    ...state,
    ...rest,
    recurrence: { ...state.recurrence, ...change },
  });

  switch (action.type) {
    case ERecurrenceAction.SET_FREQ:
      // Returning the same object keeps the days already chosen and lets React skip the update.
      if (action.payload === state.recurrence.freq) return state;
      // Days chosen for one frequency don't fit another: a weekly Wednesday has no offset, which a
      // monthly weekday needs. Interval and end are kept.
      return changeRule({ freq: action.payload, weekdays: null, monthdays: null, months: null });
    case ERecurrenceAction.SET_INTERVAL:
      // Only the flag changes. With an interval of 3, clearing the field leaves 3 in the rule, but
      // the result text becomes an error and saving is disabled.
      if (action.payload === null) return { ...state, isIntervalValid: false };
      return changeRule({ interval: action.payload }, { isIntervalValid: true });
    case ERecurrenceAction.SET_WEEKDAYS:
      // Weekdays and days of the month exclude each other, so setting one clears the other here
      // and in the next case.
      return changeRule({ weekdays: action.payload, monthdays: null });
    case ERecurrenceAction.SET_MONTH_DAYS:
      return changeRule({ monthdays: action.payload, weekdays: null });
    case ERecurrenceAction.SET_UNTIL_TYPE: {
      const untilType = action.payload;
      // Without this check, choosing the current kind again would replace the user's date or count
      // with the default.
      if (untilType === state.untilType) return state;
      // Exactly the value that belongs to the new kind is filled in. Going from 7 repeats to a
      // date, with a start on 15 March, gives 15 June and no count; an endless series gets null
      // for both.
      const until = untilType === EUntilType.DATE ? getDefaultUntil(state.date) : null;
      const count = untilType === EUntilType.COUNT ? defaultCount : null;
      // The flag is reset because an emptied count field disappears or gets a new value, and would
      // otherwise keep the rule from being saved.
      return changeRule({ until, count }, { untilType, isUntilCountValid: true });
    }
    case ERecurrenceAction.SET_COUNT: {
      const untilType = EUntilType.COUNT;
      // The kind of end is set even for a cleared field, so the error concerns a count whichever
      // kind was active before.
      if (action.payload === null) return { ...state, untilType, isUntilCountValid: false };
      return changeRule({ until: null, count: action.payload }, { untilType, isUntilCountValid: true });
    }
    case ERecurrenceAction.SET_UNTIL:
      return changeRule({ until: action.payload, count: null }, { untilType: EUntilType.DATE });
    default:
      return state;
  }
}

/** Converts the edited rule to the format of the form's state. */
export const toRecurrenceWithNever = ({ until, ...rule }: EditedRule): RecurrenceRule => ({
  ...rule,
  until: until ? until.toISOString() : null,
});

/** Returns the rule as a sentence, or an error message if a number is missing. */
export function getResultText(state: CustomRecurrenceState): string {
  const { isIntervalValid, isUntilCountValid, recurrence, date } = state;
  // The interval is checked first, so this line covers two messages: the one for both numbers and
  // the one for the interval alone.
  if (!isIntervalValid) return isUntilCountValid ? errors.interval : errors.intervalAndCount;
  return isUntilCountValid ? getRecurrenceText(toRecurrenceWithNever(recurrence), date) : errors.count;
}
