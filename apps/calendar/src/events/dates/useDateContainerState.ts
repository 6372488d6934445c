import {
  addDays,
  addHours,
  addMinutes,
  differenceInCalendarDays,
  isEqual,
  isSameDay,
  setHours,
  startOfDay,
} from 'date-fns';
import { useMemo, useRef, useState } from 'react';
import { formatTime } from '../../helpers/dateFormat';
import { toFullDayEnd, toLastDay } from '../../helpers/events/fullDay';
import {
  type DateChange,
  type DateValues,
  NEW_EVENT_MINUTES,
  prepareDateValues,
} from '../../helpers/events/prepareDateValues';
import { getDateFromOptions, getDateToOptions, type TimeOption } from '../../helpers/events/timeOptions';
import { useLatest } from '../../utils/useLatest';
import { useUpdateEffect } from '../../utils/useUpdateEffect';

/** The dates and everything that their fields show. */
interface DateBlock {
  currentDateValues: DateValues;
  /** Whether the desktop fields show the end date. Once shown, it stays visible until new dates are saved. */
  showDateTo: boolean;
  /** The texts of the time fields, which may be incomplete while the user is typing. */
  inputFrom: string;
  inputTo: string;
  optionsFrom: TimeOption[];
  optionsTo: TimeOption[];
  /** The last day of a full-day event. */
  dateToPlaceholder: Date;
}

const makeBlock = (dates: DateValues, showDateTo = false): DateBlock => ({
  currentDateValues: dates,
  showDateTo: showDateTo || !isSameDay(dates.from, dates.to),
  inputFrom: formatTime(dates.from),
  inputTo: formatTime(dates.to),
  optionsFrom: getDateFromOptions(dates.from),
  optionsTo: getDateToOptions(dates),
  dateToPlaceholder: toLastDay(dates.to),
});

const makeInitialBlock = ({ from, to, fullDay }: DateValues): DateBlock =>
  makeBlock(fullDay ? { from: startOfDay(from), to: startOfDay(to), fullDay } : { from, to, fullDay });

const unselect = (options: readonly TimeOption[]) =>
  options.map((option) => ({ ...option, selected: false }));

const isSame = (one: DateValues, other: DateValues): boolean =>
  isEqual(one.from, other.from) && isEqual(one.to, other.to) && one.fullDay === other.fullDay;

/** Turns an event into a full-day event on its first day. */
const toFullDay = ({ from }: DateValues): DateValues => ({
  from: startOfDay(from),
  to: startOfDay(toFullDayEnd(from)),
  fullDay: true,
});

/** Restores the times from before the event became a full-day one, on the day that it has now. */
function toTimes({ from }: DateValues, before?: DateValues): DateValues {
  if (before) {
    const days = differenceInCalendarDays(from, before.from);
    return { from: addDays(before.from, days), to: addDays(before.to, days), fullDay: false };
  }
  const start = setHours(from, addHours(new Date(), 1).getHours());
  return { from: start, to: addMinutes(start, NEW_EVENT_MINUTES), fullDay: false };
}

/** Returns the state of the date fields and the operations that change it. The operations are stable. */
export function useDateContainerState(initialValues: DateValues, onChange: (dates: DateValues) => void) {
  const [block, setBlock] = useState(() => makeInitialBlock(initialValues));
  const latest = useLatest({ dates: block.currentDateValues, onChange });
  const datesBeforeFullDay = useRef<DateValues>(undefined);
  const datesBeforePicking = useRef<DateValues>(undefined);

  useUpdateEffect(() => {
    datesBeforeFullDay.current = undefined;
    datesBeforePicking.current = undefined;
    setBlock(makeInitialBlock(initialValues));
  }, [initialValues.from.getTime(), initialValues.to.getTime(), initialValues.fullDay]);

  const operations = useMemo(() => {
    const accept = (dates: DateValues) => {
      setBlock(({ showDateTo }) => makeBlock(dates, showDateTo));
      latest.current.onChange(dates);
    };

    return {
      /** Shows a time as it is being typed. */
      setInputFrom: (inputFrom: string) =>
        setBlock((current) => ({ ...current, inputFrom, optionsFrom: unselect(current.optionsFrom) })),
      setInputTo: (inputTo: string) =>
        setBlock((current) => ({ ...current, inputTo, optionsTo: unselect(current.optionsTo) })),

      /**
       * Must be called when a native picker opens. The picker reports every turn of its wheels, but only the last value
       * matters. So until the next call, each change is applied to the dates from before the picker was opened.
       */
      startPicking: () => {
        datesBeforePicking.current = latest.current.dates;
      },

      setDate: (change: DateChange) => {
        const before = datesBeforePicking.current ?? latest.current.dates;
        const isStart = change.inputType === 'dateFrom' || change.inputType === 'timeFrom';
        const untouched = isStart ? { to: before.to } : { from: before.from };
        accept(prepareDateValues({ ...change, ...untouched }, before));
      },

      /** Shows dates that were changed elsewhere in the form. */
      syncWithForm: (dates: DateValues) => {
        if (!isSame(dates, latest.current.dates)) datesBeforePicking.current = undefined;
        setBlock((current) =>
          isSame(dates, current.currentDateValues) ? current : makeBlock(dates, current.showDateTo),
        );
      },

      setFullDay: (fullDay: boolean) => {
        const { dates } = latest.current;
        datesBeforePicking.current = undefined;
        accept(fullDay ? toFullDay(dates) : toTimes(dates, datesBeforeFullDay.current));
        if (fullDay) datesBeforeFullDay.current = dates;
      },
    };
  }, [latest]);

  return { ...block, ...operations };
}
