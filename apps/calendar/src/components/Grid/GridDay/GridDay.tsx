/*
 * Puts a day together from the all-day strip, the hour labels and the column of timed events. The
 * column works out a cell for each timed event and calls `renderEvent` back to fill it.
 * `renderEvent` adds what the geometry doesn't know: whether the event is being edited, has ended,
 * is being saved or is too narrow for its times. Clicks leave through the callbacks, and what they
 * change comes back as new props, such as `virtualEvent` or `updateIntervals`.
 */
import type { UpdateInterval } from '@quillon/calendar-api';
import clsx from 'clsx';
import { isSameDay } from 'date-fns';
import { type MouseEvent, memo, type Ref, useMemo } from 'react';
import { testIdProp } from '../../../utils/testIds';
import { useResizeWidth } from '../../../utils/useResize';
import { GridDayColumn } from '../GridDayColumn/GridDayColumn';
import type { TempCellRect } from '../GridDayColumn/makeAbsoluteTempCellRect';
import { GridDayFullDays } from '../GridDayFullDays/GridDayFullDays';
import { GridDayRows } from '../GridDayRows/GridDayRows';
import { GridDayTime } from '../GridDayTime/GridDayTime';
import type { GridEvent } from '../GridEvent';
import { canShowTime } from '../GridEventBlock/fitting';
import { GridEventBlock, type GridEventBlockProps } from '../GridEventBlock/GridEventBlock';
import type { Cell } from '../geometry/cell';
import type { Interval } from '../geometry/interval';
import { isUpdating } from '../isUpdating';
import styles from './GridDay.module.css';

export interface GridOptions {
  /** Shorter events are laid out as if they were this long. */
  cellMinHeightMinutes: number;
  /** The length of the longest interval that a tap on free time proposes. */
  freeClickIntervalLengthMinutes: number;
}

/**
 * With these values a 5-minute event takes up 15 minutes, and a tap at 10:20 beside the events
 * proposes 10:00 to 10:30.
 */
const defaultOptions: GridOptions = { cellMinHeightMinutes: 15, freeClickIntervalLengthMinutes: 30 };

export interface GridDayProps {
  className?: string;
  /** The day's timed events. */
  events: readonly GridEvent[];
  fullDayEvents: readonly GridEvent[];
  /** Any time on the day to show. */
  day: Date;
  /**
   * Decides which events have ended and, if it falls on `day`, where the line of the current time
   * is. GridDay doesn't advance it: the line moves when the caller passes a later time.
   */
  currentTime: Date;
  /** Receives the line of the current time while it is shown. */
  currentTimeRef?: Ref<HTMLDivElement>;
  columnRef?: Ref<HTMLDivElement>;
  scrollTop?: number;
  /** Called with a cell without a position, and with the block's rectangle in the viewport. */
  onEventClick?: GridEventBlockProps['onClick'];
  /**
   * Unlike the rectangle for `onEventClick`, this one is vertically relative to the page, so
   * scrolling doesn't make it outdated.
   */
  onFreeTimeClick?: (interval: Interval, rect: TempCellRect) => void;
  onFullDayEventClick?: (event: GridEvent, click: MouseEvent<HTMLElement>) => void;
  onCounterClick?: () => void;
  options?: Partial<GridOptions>;
  backgroundIntervals?: readonly Interval[];
  /**
   * Events that are being saved. Their blocks are marked as processing and don't report clicks.
   */
  updateIntervals?: readonly UpdateInterval[];
  isMonthView?: boolean;
  isTouch?: boolean;
  /** The event that the caller is creating or moving. */
  virtualEvent?: GridEvent;
  /**
   * Goes to the block whose uri is `activeEventUri`, so a virtual event receives it only if it has
   * that uri. The all-day strip doesn't get this ref.
   */
  virtualEventForwardRef?: Ref<HTMLDivElement>;
  /** The event that the caller is editing. */
  activeEventUri?: string;
  testId?: string;
  eventTestId?: (uri: string) => string;
  /**
   * For the positioned cell around a block, while `eventTestId` is for the block itself.
   */
  eventCellTestId?: (uri: string) => string;
  backgroundEventCellTestId?: string;
  currentTimeTestId?: string;
  fullDayContainerTestId?: string;
  fullDayFirstTestId?: string;
  fullDayListTestId?: string;
  fullDayListItemTestId?: (uri: string) => string;
  fullDayCounterTestId?: string;
}

function GridDayComponent(props: GridDayProps) {
  const { day, currentTime, virtualEvent, activeEventUri, updateIntervals, isMonthView } = props;
  // The strip treats a missing `isTouch` as true. Passing a definite false keeps it consistent
  // with the grid, which treats a missing value as false.
  const isTouch = Boolean(props.isTouch);
  // A cell's width is a fraction of the column, so the window's width is needed as well to tell
  // whether the times fit.
  const windowWidth = useResizeWidth();
  const options = useMemo(() => ({ ...defaultOptions, ...props.options }), [props.options]);
  // The start decides: an event that began on an earlier day isn't added to the column. An all-day
  // event goes to the strip instead, whatever its date.
  const isVirtualEventInColumn = virtualEvent && !virtualEvent.fullDay && isSameDay(virtualEvent.from, day);

  // The column calls this for its own events and for the virtual one alike, so both get the same
  // kind of block.
  const renderEvent = (cell: Cell<GridEvent>) => {
    const event = cell.data;
    const isActive = event.uri === activeEventUri;
    // The comparison for `isPassed` is strict: an event that ends exactly at `currentTime` hasn't
    // passed yet. Without `updateIntervals`, `isUpdating` is undefined and no event counts as
    // being saved.
    return (
      <GridEventBlock
        cell={cell}
        isActive={isActive}
        isEdit={isActive}
        forwardRef={isActive ? props.virtualEventForwardRef : undefined}
        onClick={props.onEventClick}
        isPassed={currentTime > event.to}
        testId={props.eventTestId?.(event.uri)}
        isTouch={isTouch}
        isNarrow={!canShowTime(cell.inset.width.valueOf(), windowWidth)}
        isUpdating={updateIntervals && isUpdating(event, updateIntervals)}
      />
    );
  };

  // The order also sets the keyboard order: Tab reaches the all-day events before the timed ones.
  return (
    <div className={clsx(styles.day, props.className)} {...testIdProp(props.testId)}>
      <GridDayFullDays
        events={props.fullDayEvents}
        onEventClick={props.onFullDayEventClick}
        currentTime={currentTime}
        day={day}
        activeEventUri={activeEventUri}
        isMonthView={isMonthView}
        isTouch={isTouch}
        scrollTop={props.scrollTop}
        onCounterClick={props.onCounterClick}
        virtualEvent={virtualEvent?.fullDay ? virtualEvent : undefined}
        testId={props.fullDayContainerTestId}
        firstTestId={props.fullDayFirstTestId}
        counterTestId={props.fullDayCounterTestId}
        listTestId={props.fullDayListTestId}
        listItemTestId={props.fullDayListItemTestId}
      />
      <div className={clsx(styles.grid, isTouch && styles.touch)}>
        <GridDayTime
          className={clsx(styles.time, isMonthView && styles.monthTime)}
          currentTime={currentTime}
          currentTimeRef={props.currentTimeRef}
          currentTimeTestId={props.currentTimeTestId}
          isCurrentTimeShown={isSameDay(currentTime, day)}
          isMonthView={isMonthView}
        />
        <GridDayRows
          columns={
            <GridDayColumn
              cellMinHeightMinutes={options.cellMinHeightMinutes}
              freeClickIntervalLengthMinutes={options.freeClickIntervalLengthMinutes}
              intervals={props.events}
              tempInterval={isVirtualEventInColumn ? virtualEvent : undefined}
              cellTestId={props.eventCellTestId}
              backgroundCellTestId={props.backgroundEventCellTestId}
              onFreeTimeClick={props.onFreeTimeClick}
              currentTime={currentTime}
              currentTimeRef={props.currentTimeRef}
              day={day}
              forwardRef={props.columnRef}
              backgroundIntervals={props.backgroundIntervals}
              cellView={renderEvent}
            />
          }
        />
      </div>
    </div>
  );
}

/** A day as a time grid, with its all-day events on top. Leaves it to the parent to open and create events. */
export const GridDay = memo(GridDayComponent);
