/*
 * Offers three kinds of monthly rule: the start's day of the month, its weekday within the month,
 * or days picked by hand. The options are rebuilt from the current state on each render, while the
 * choice among them is kept separately by `useSelect`. Choosing an option sends a counter and then
 * dispatches the matching days to the reducer. The active option may bring its own content, which
 * is how the day picker appears.
 */
import { type ReactNode, useState } from 'react';
import { RoundedButton } from '../../components/controls/RoundedButton';
import { useSelect } from '../../components/controls/useSelect';
import { RECURRENCE_DROPDOWN_OPTIONS_TYPES } from '../../helpers/recurrence/names';
import { getWeekday, getWeekNum } from '../../helpers/recurrence/rule';
import { OFFSET_TO_TEXT, WEEKDAYS_GENDERS, WEEKDAYS_NAMES } from '../../helpers/recurrence/words';
import styles from './CustomRecurrencePopup.module.css';
import { type CustomRecurrenceState, ERecurrenceAction } from './customRecurrenceState';
import type { EditorProps } from './MainSelects';
import { MonthDaysSelect } from './MonthDaysSelect';

interface MonthlyOption {
  text: string;
  /**
   * Also used as the key of the button and, in lower case, as part of the counter name.
   */
  testId: string;
  onSelect: () => void;
  /** Shown below the options while this one is active. */
  content?: ReactNode;
}

const capitalizeFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Returns the ways in which an event can repeat every month, based on its start date. */
function getMonthlyOptions({ state, dispatch, zorvans }: EditorProps): MonthlyOption[] {
  const { date, recurrence } = state;
  const weekday = getWeekday(date);
  const weekNum = getWeekNum(date);
  // The ordinal must agree in gender with the weekday, as in "третья среда", so it is looked up by
  // week number and then by gender. It is empty if there is no text for that number.
  const which = OFFSET_TO_TEXT[weekNum]?.[WEEKDAYS_GENDERS[weekday]] ?? '';
  const { EVERYMONTH, EVERYMONTHWEEKDAY, EVERYMONTHCUSTOM } = RECURRENCE_DROPDOWN_OPTIONS_TYPES;
  const setMonthDays = (payload: number[]) => dispatch({ type: ERecurrenceAction.SET_MONTH_DAYS, payload });
  return [
    {
      text: `Каждое ${date.getDate()} число`,
      testId: EVERYMONTH,
      onSelect: () => setMonthDays([date.getDate()]),
    },
    {
      text: `${capitalizeFirst(which)} ${WEEKDAYS_NAMES[weekday].nominativeSingle}`,
      testId: EVERYMONTHWEEKDAY,
      // The offset makes this the nth such weekday of the month; the weekly rule uses weekdays
      // without one.
      onSelect: () =>
        dispatch({ type: ERecurrenceAction.SET_WEEKDAYS, payload: [{ day: weekday, offset: weekNum }] }),
    },
    {
      text: 'Каждое выбранное число',
      testId: EVERYMONTHCUSTOM,
      // Starts with the same single day as the first option. The two rules are then equal, so the
      // active option can't be told from the rule alone.
      onSelect: () => setMonthDays([date.getDate()]),
      content: (
        <MonthDaysSelect
          activeMonthDays={recurrence.monthdays ?? []}
          onChange={setMonthDays}
          onMonthDayClick={zorvans.clickMonthDay}
        />
      ),
    },
  ];
}

/**
 * The numbers are positions in the list from `getMonthlyOptions` and must follow its order.
 * Weekdays give 1, the days 10 and 20 give 2, and a single day gives 0, as does a rule without
 * days, such as after a switch to the monthly frequency.
 */
function getInitialActiveMonthlyOptionIndex({ weekdays, monthdays }: CustomRecurrenceState['recurrence']) {
  if (weekdays?.length) return 1;
  return monthdays && monthdays.length > 1 ? 2 : 0;
}

/** The options of a monthly rule, based on the event's start. Later changes of the rule don't switch the option. */
export function MonthlyRecurrenceSelect(props: EditorProps) {
  // Computed once, on mounting. If the user picks 15 and 20 by hand and then removes 20, a fresh
  // computation would go from 2 to 0, although the day picker is still in use.
  const [initialActiveOptionIndex] = useState(() =>
    getInitialActiveMonthlyOptionIndex(props.state.recurrence),
  );
  const { optionsWithActive, activeOption, setActiveOption } = useSelect({
    options: getMonthlyOptions(props),
    initialActiveOptionIndex,
    onOptionChange: ({ testId, onSelect }) => {
      props.zorvans.selectMonthlyRecurrenceType(testId);
      onSelect();
    },
  });
  return (
    <>
      <div className={styles.pills}>
        {optionsWithActive.map(({ option, active }, index) => (
          <RoundedButton
            key={option.testId}
            shape="ellipse"
            text={option.text}
            active={active}
            testId={option.testId}
            onClick={() => setActiveOption(index)}
          />
        ))}
      </div>
      {activeOption?.option.content}
    </>
  );
}
