/*
 * Renders six weeks around `page` as a table of buttons and moves the focus between them. Each
 * render generates the days anew and picks one enabled day as the tab stop. An arrow key stores
 * its target day and, if that lies in another month, asks the parent for that page. Once both
 * changes are rendered, the effect focuses the new tab stop.
 */
import clsx from 'clsx';
import { type KeyboardEvent, useLayoutEffect, useRef, useState } from 'react';
import Text from '../Text/Text';
import { intlConfig } from '../utils/i18n';
import type { DatePickerProps } from './DatePicker';
import { useStyles } from './DatePicker.styles';
import { addDays, generateWeeks, getWeekday, isSameDay, isSameMonth, weekdays } from './dateUtils';

/**
 * A Sunday, so adding the weekdays 1 to 7 gives Monday to Sunday for the column headings: 1 leads
 * to Monday, 3 January.
 */
const SUNDAY = new Date(2000, 0, 2);

/** How far the arrow keys move, in days. */
const STEPS: Readonly<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -7, ArrowDown: 7 };

interface DatePickerBodyProps extends Pick<DatePickerProps, 'buttonType' | 'size' | 'value'> {
  /** A date in the shown month. All days get its time of day. */
  page: Date;
  /**
   * Compares whole days, so the days of `min` and `max` themselves stay enabled.
   */
  isOutOfRange: (day: Date) => boolean;
  /**
   * Gets the day with the time of `page`. The parent limits that time to `min` and `max`.
   */
  onDayClick: (day: Date) => void;
  /** Called when the arrow keys lead to another month. */
  onPageChange: (page: Date) => void;
}

/** The weeks of a month. Tab reaches one day, and the arrow keys move the focus to the others. */
export function DatePickerBody(props: DatePickerBodyProps) {
  const { page, value, isOutOfRange } = props;
  const classes = useStyles();
  const body = useRef<HTMLDivElement>(null);
  /** The day that the arrow keys have moved to. */
  const [focusedDay, setFocusedDay] = useState<Date>();

  // Runs after the DOM has the new tab stop. It depends on `focusedDay` alone, so neither mounting
  // nor paging with the head buttons pulls the focus into the table.
  useLayoutEffect(() => {
    if (focusedDay) body.current?.querySelector<HTMLElement>('td > [tabindex="0"]')?.focus();
  }, [focusedDay]);

  const moveFocus = (event: KeyboardEvent, from: Date) => {
    const step = STEPS[event.key];
    // Other keys, such as Tab and Enter, keep their normal effect.
    if (!step) return;
    // Keeps the arrow keys from scrolling, even when the step is then refused.
    event.preventDefault();
    const day = addDays(from, step);
    // A disabled button can't take the focus, so the focus stays where it is instead of skipping
    // to a later day.
    if (isOutOfRange(day)) return;
    setFocusedDay(day);
    // Turns the page even if the day is already visible at its edge. The day itself becomes the
    // new page date and so passes on its time.
    if (!isSameMonth(day, page)) props.onPageChange(day);
  };

  const now = new Date();
  const weeks = generateWeeks(page);
  const enabledDays = weeks.flat().filter((day) => !isOutOfRange(day));
  // Returns the object from `enabledDays`, because the cells are compared with the tab stop by
  // identity. A day that is disabled or not on the page gives undefined, and the next candidate is
  // tried.
  const find = (wanted?: Date) => wanted && enabledDays.find((day) => isSameDay(day, wanted));
  // Days of the neighbouring months come last. If every day is disabled, there is no tab stop.
  const tabStop =
    find(focusedDay) ??
    find(value) ??
    find(now) ??
    enabledDays.find((day) => isSameMonth(day, page)) ??
    enabledDays[0];

  const isSmall = props.size === 'small';
  const textMode = isSmall ? 'small' : 'base';
  return (
    <div ref={body} className={clsx(classes.body, isSmall && classes.small)}>
      <table>
        <thead>
          <tr>
            {weekdays.map((weekday) => (
              <th key={weekday} scope="col">
                <Text mode={textMode} secondary={weekday !== getWeekday(now)}>
                  {intlConfig.formatDate(addDays(SUNDAY, weekday), { weekday: 'short' })}
                </Text>
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {weeks.map((week, row) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: rows and cells keep their places from month to month
            <tr key={row}>
              {week.map((day, column) => {
                const isToday = isSameDay(day, now);
                // Without a value this must be false, not undefined, or React would leave out
                // `aria-pressed`.
                const isSelected = Boolean(value && isSameDay(day, value));
                return (
                  // biome-ignore lint/suspicious/noArrayIndexKey: as above
                  <td key={column}>
                    <button
                      type={props.buttonType}
                      className={clsx(
                        classes.day,
                        isSmall && classes.small,
                        isToday && classes.primary,
                        isSelected && classes.selected,
                      )}
                      data-test-id={`date-${day.toLocaleDateString()}`}
                      aria-label={intlConfig.formatDate(day, { dateStyle: 'long' })}
                      aria-current={isToday ? 'date' : undefined}
                      aria-pressed={isSelected}
                      disabled={isOutOfRange(day)}
                      tabIndex={day === tabStop ? 0 : -1}
                      onClick={() => props.onDayClick(day)}
                      onKeyDown={(event) => moveFocus(event, day)}
                    >
                      <span className={classes.text}>
                        <Text
                          mode={textMode}
                          primary={isToday}
                          secondary={!isSameMonth(day, page)}
                          contrast={isSelected}
                        >
                          {intlConfig.formatDate(day, { day: 'numeric' })}
                        </Text>
                      </span>
                    </button>
                  </td>
                );
              })}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}
