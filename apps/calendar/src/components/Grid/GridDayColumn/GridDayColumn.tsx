/*
 * Lays out a day's timed events and turns taps on free time into proposed intervals. The events
 * become columns of cells, whose insets are fractions of the day, and `cellView` draws the content
 * of each cell. `handleFreeTimeClick` searches the same columns for the gap around a tap, so a
 * proposal agrees with what is drawn. The free column beside the cells has a simpler handler that
 * ignores events.
 */
import clsx from 'clsx';
import { isSameDay, lightFormat } from 'date-fns';
import { type MouseEvent, memo, type Ref, Suspense, useMemo } from 'react';
import { formatTime } from '../../../helpers/dateFormat';
import { testIdProp } from '../../../utils/testIds';
import { lazyComponent } from '../../lazyComponent';
import type { CellView } from '../Dnd/CellView';
import { GridCellInset } from '../GridCellInset';
import type { GridEvent } from '../GridEvent';
import { getFreeInterval, getFreeIntervalForTop } from '../geometry/getFreeInterval';
import type { Interval } from '../geometry/interval';
import { makeBackgroundCells, makeEventCells } from '../geometry/makeCells';
import { partOfDayPassed } from '../geometry/partOfDayPassed';
import { floatToPercent, percentToString } from '../geometry/percent';
import { makePoint, makeRelativeOffset } from '../geometry/point';
import { cellZIndex, currentTimeZIndex } from '../gridZIndex';
import { BackgroundCell } from './BackgroundCell';
import styles from './GridDayColumn.module.css';
import { makeAbsoluteTempCellRect, type TempCellRect } from './makeAbsoluteTempCellRect';

interface GridDayColumnProps {
  intervals: readonly GridEvent[];
  /** The event that is being created. */
  tempInterval?: GridEvent;
  backgroundIntervals?: readonly Interval[];
  cellView: CellView;
  /**
   * The memos below compare it by identity: another Date object for the same day repeats the
   * layout, but keeps the cells mounted.
   */
  day: Date;
  currentTime: Date;
  /** Shorter events are laid out as if they were this long. */
  cellMinHeightMinutes: number;
  /** The length of the longest interval that a tap on free time proposes. */
  freeClickIntervalLengthMinutes: number;
  onFreeTimeClick?: (interval: Interval, rect: TempCellRect) => void;
  width?: string;
  isWeekEnd?: boolean;
  /** Lets the user drag and resize editable events. The contexts around the grid handle the result. */
  isDndEnabled?: boolean;
  forwardRef?: Ref<HTMLDivElement>;
  currentTimeRef?: Ref<HTMLDivElement>;
  className?: string;
  cellsContainerClassName?: string;
  freeColumnClassName?: string;
  currentTimeClassName?: string;
  testId?: string;
  cellTestId?: (uri: string) => string;
  cellHoverTestId?: string;
  currentTimeLineTestId?: string;
  backgroundCellTestId?: string;
}

/**
 * One shared array. A new `[]` as the default would differ on each render, and the background
 * cells would be computed again each time.
 */
const NO_INTERVALS: readonly Interval[] = [];

/**
 * Loaded separately, because only grids with `isDndEnabled` render it.
 */
const EditableCells = lazyComponent(() => import('../Dnd/EditableCells'));

/** One day's timed events, with the line of the current time. */
export const GridDayColumn = memo((props: GridDayColumnProps) => {
  const { intervals, tempInterval, backgroundIntervals = NO_INTERVALS, day, currentTime } = props;
  const { cellMinHeightMinutes, freeClickIntervalLengthMinutes, onFreeTimeClick } = props;

  const columns = useMemo(() => {
    // The new event takes part in the layout, so the others make room for it: beside a single
    // event at the same time it gets half the width. The spread leaves the caller's array as it
    // is.
    const events = tempInterval ? [...intervals, tempInterval] : intervals;
    return makeEventCells(events, day, cellMinHeightMinutes);
  }, [intervals, tempInterval, day, cellMinHeightMinutes]);
  const backgroundColumns = useMemo(
    () => makeBackgroundCells(backgroundIntervals, day),
    [backgroundIntervals, day],
  );

  // `container` is the clicked element. It has to span the whole day, because its height is the
  // scale for the rectangle.
  const proposeInterval = (interval: Interval, container: HTMLElement) =>
    onFreeTimeClick?.(interval, makeAbsoluteTempCellRect(interval, day, cellMinHeightMinutes, container));

  // The click and the element's rectangle are both relative to the viewport, so their difference
  // doesn't depend on the scroll position. In a column of 2448px, a tap 1054px below the top is at
  // 0.4306 of the day, or 10:20. Between events that end at 10:10 and start at 10:25, exactly that
  // gap is proposed.
  const handleFreeTimeClick = ({ clientX, clientY, currentTarget }: MouseEvent<HTMLElement>) => {
    const { left, top } = currentTarget.getBoundingClientRect();
    const size = [currentTarget.scrollWidth, currentTarget.scrollHeight] as const;
    const point = makePoint([clientX, clientY], [left, top], size);
    proposeInterval(
      getFreeInterval(columns, point, day, freeClickIntervalLengthMinutes, cellMinHeightMinutes),
      currentTarget,
    );
  };

  // Only the height counts here. A tap at 10:20 proposes 10:00 to 10:30 even if events take up
  // part of that time.
  const handleFreeColumnClick = ({ clientY, currentTarget }: MouseEvent<HTMLElement>) => {
    const { top } = currentTarget.getBoundingClientRect();
    const part = makeRelativeOffset(clientY, top, currentTarget.scrollHeight);
    proposeInterval(getFreeIntervalForTop(part, day, freeClickIntervalLengthMinutes), currentTarget);
  };

  const cells = columns.flat();
  // Built even if dragging is enabled, to be shown until `EditableCells` has loaded. The uri is
  // the React key, so it must be unique within the day.
  const fixedCells = cells.map((cell) => (
    <GridCellInset
      key={cell.data.uri}
      inset={cell.inset}
      zIndex={cellZIndex}
      testId={props.cellTestId?.(cell.data.uri)}
    >
      {props.cellView(cell)}
    </GridCellInset>
  ));

  const isToday = isSameDay(currentTime, day);
  // Contains the date without the time, so the key below changes with the day but not with the
  // time in `day`.
  const dayText = lightFormat(day, 'yyyy-MM-dd');
  // The free-time layer is a sibling of the cells, so a click on an event doesn't bubble to its
  // handler. The line for 9:00 is at 37.5% of the height, less 1px so that its middle, not its top
  // edge, marks the time.
  return (
    <div
      ref={props.forwardRef}
      className={clsx(styles.column, props.isWeekEnd && styles.weekEnd, props.className)}
      style={{ width: props.width ?? '100%' }}
      data-day={dayText}
      data-today={isToday}
      {...testIdProp(props.testId)}
    >
      <div
        // Inserts all cells of another day into the page at once, instead of one by one.
        key={dayText}
        className={clsx(styles.cells, props.cellsContainerClassName)}
      >
        {backgroundColumns.map((column, columnIndex) =>
          column.map(({ data: { from, to }, inset }, cellIndex) => (
            <GridCellInset
              // biome-ignore lint/suspicious/noArrayIndexKey: equal intervals may be given twice
              key={`background-${from.toISOString()}-${to.toISOString()}-${cellIndex}-${columnIndex}`}
              inset={inset}
              zIndex={cellZIndex - 1}
              testId={props.backgroundCellTestId}
              from={formatTime(from)}
              to={formatTime(to)}
            >
              <BackgroundCell />
            </GridCellInset>
          )),
        )}
        {/* Behind the cells, not around them: browsers redirect a tap on a parent element to a child close to it. */}
        <div className={styles.freeTime} onClick={handleFreeTimeClick} />
        {props.isDndEnabled ? (
          <Suspense fallback={fixedCells}>
            <EditableCells
              cells={cells}
              tempInterval={tempInterval}
              day={day}
              cellView={props.cellView}
              cellTestId={props.cellTestId}
              cellHoverTestId={props.cellHoverTestId}
            />
          </Suspense>
        ) : (
          fixedCells
        )}
      </div>
      <div className={clsx(styles.freeColumn, props.freeColumnClassName)} onClick={handleFreeColumnClick} />
      {isToday && (
        <div
          ref={props.currentTimeRef}
          className={clsx(styles.currentTime, props.currentTimeClassName)}
          style={{
            top: `calc(${percentToString(floatToPercent(partOfDayPassed(currentTime)))} - 1px)`,
            zIndex: currentTimeZIndex,
          }}
          {...testIdProp(props.currentTimeLineTestId)}
        />
      )}
    </div>
  );
});
