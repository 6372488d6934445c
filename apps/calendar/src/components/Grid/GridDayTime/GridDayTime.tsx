/*
 * Renders a column of hour labels and, after them, the current time, positioned by the share of
 * the day that has passed. The labels come from a constant list that includes both ends of the
 * day, and the month view decides whether the first one is used. The current time element is
 * rendered in any case and merely made invisible when it isn't wanted.
 */
import { HOURS_IN_DAY } from '@quillon/calendar-api';
import clsx from 'clsx';
import { memo, type Ref } from 'react';
import { formatTime } from '../../../helpers/dateFormat';
import { testIdProp } from '../../../utils/testIds';
import { partOfDayPassed } from '../geometry/partOfDayPassed';
import { floatToPercent, percentToString } from '../geometry/percent';
import { currentTimeZIndex } from '../gridZIndex';
import styles from './GridDayTime.module.css';

interface GridDayTimeProps {
  currentTime: Date;
  /**
   * Toggles only the visibility, so the element stays mounted and `currentTimeRef` stays set.
   */
  isCurrentTimeShown: boolean;
  /** Adds a label for the start of the day. */
  isMonthView?: boolean;
  currentTimeRef?: Ref<HTMLDivElement>;
  className?: string;
  hourClassName?: string;
  halfHourClassName?: string;
  lastHourClassName?: string;
  testId?: string;
  /**
   * Gets the hour before it is wrapped, so the start and the end of the day have different
   * arguments although both read 00:00.
   */
  hourItemTestId?: (hour: number) => string;
  hourItemTextTestId?: (hour: number) => string;
  currentTimeTestId?: string;
}

/**
 * Has one entry more than the day has hours, for the label at the end of the day.
 */
const HOURS = Array.from({ length: HOURS_IN_DAY + 1 }, (_, hour) => hour);

/**
 * The remainder turns the end of the day into 00:00, and padding turns 9 into 09:00.
 */
const formatHour = (hour: number) => `${String(hour % HOURS_IN_DAY).padStart(2, '0')}:00`;

/** The hours beside the grid, with the current time among them. */
export const GridDayTime = memo(
  ({
    currentTime,
    isCurrentTimeShown,
    isMonthView = false,
    currentTimeRef,
    className,
    hourClassName,
    halfHourClassName,
    lastHourClassName,
    testId,
    hourItemTestId,
    hourItemTextTestId,
    currentTimeTestId,
  }: GridDayTimeProps) => (
    <div className={clsx(styles.labels, 'orvelui--font_caption1', className)} {...testIdProp(testId)}>
      {HOURS.slice(isMonthView ? 0 : 1).map((hour) => {
        // No half-hour mark follows the end of the day.
        const isLast = hour === HOURS_IN_DAY;
        return (
          <div
            key={hour}
            className={clsx(styles.hour, hourClassName, isLast && [styles.lastHour, lastHourClassName])}
            {...testIdProp(hourItemTestId?.(hour))}
          >
            <span className={styles.text} {...testIdProp(hourItemTextTestId?.(hour))}>
              {formatHour(hour)}
            </span>
            {!isLast && <span className={clsx(styles.halfHour, halfHourClassName)} />}
          </div>
        );
      })}
      <div
        ref={currentTimeRef}
        className={clsx(styles.currentTime, 'orvelui--font_caption1_caps')}
        style={{
          top: percentToString(floatToPercent(partOfDayPassed(currentTime))),
          visibility: isCurrentTimeShown ? undefined : 'hidden',
          zIndex: currentTimeZIndex,
        }}
        {...testIdProp(currentTimeTestId)}
      >
        {formatTime(currentTime)}
      </div>
    </div>
  ),
);
