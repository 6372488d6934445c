/*
 * Renders one row per hour and, as the last child, a container with the given columns. It is
 * memoized, so it renders again only if a prop changes, and new `columns` elements count as a
 * change.
 */
import { HOURS_IN_DAY } from '@quillon/calendar-api';
import clsx from 'clsx';
import { memo, type ReactNode, type Ref } from 'react';
import styles from './GridDayRows.module.css';

interface GridDayRowsProps {
  /** Laid over the rows, side by side. */
  columns: ReactNode;
  forwardRef?: Ref<HTMLDivElement>;
  className?: string;
  rowClassName?: string;
  columnsClassName?: string;
}

/**
 * Runs from 0 to `HOURS_IN_DAY - 1`.
 */
const HOURS = Array.from({ length: HOURS_IN_DAY }, (_, hour) => hour);

/** The hour lines, and the day columns over them. */
export const GridDayRows = memo(
  ({ columns, forwardRef, className, rowClassName, columnsClassName }: GridDayRowsProps) => (
    <div ref={forwardRef} className={clsx(styles.rows, className)}>
      {HOURS.map((hour) => (
        <div key={hour} className={clsx(styles.row, rowClassName)} data-hour={hour} />
      ))}
      <div className={clsx(styles.columns, columnsClassName)}>{columns}</div>
    </div>
  ),
);
