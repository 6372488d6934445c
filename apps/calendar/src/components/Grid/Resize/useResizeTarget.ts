import { MINUTES_IN_DAY } from '@quillon/calendar-api';
import type Fraction from 'fraction.js';
import { type RefObject, useEffect, useRef, useState } from 'react';
import type { EventKey } from '../../../common/graphql/eventKey';
import { CLICK_DELAY } from '../Dnd/DragSource';
import type { GridEvent } from '../GridEvent';
import type { Cell } from '../geometry/cell';
import { intervalFromGuess } from '../geometry/getFreeInterval';
import { getPartOfDay, type Inset } from '../geometry/inset';
import { restrictBottom, restrictTop } from '../geometry/pixelRect';
import { makeRelativeOffset } from '../geometry/point';
import { roundCoord } from '../geometry/roundCoord';

/** Shorter events can't be resized, and no event can be made shorter than this. */
export const minCellHeightMinutes = 30;

interface ResizeTargetOptions {
  onResizeStart?: (event: GridEvent) => void;
  onResizeEnd?: (newEvent: GridEvent, event: GridEvent) => void;
  /** Edges snap to multiples of this, and to where they were. */
  dndSnapStepMinutes: number;
  minCellHeightMinutes: number;
  /** The column of a weekday, 0 for Sunday. */
  getColumnRef: (weekday: number) => RefObject<HTMLElement | null>;
}

const getSmaller = (one: Fraction, other: Fraction) => (one.lt(other) ? one : other);
const getLarger = (one: Fraction, other: Fraction) => (one.gt(other) ? one : other);

/**
 * Returns a time on the day in whose column the cell is. A timed event is shorter than a day, so if its cell ends
 * before midnight, the event ends on that day.
 */
const getCellDay = ({ data, inset }: Cell<GridEvent>): Date => (inset.bottom.lt(1) ? data.to : data.from);

const getTimeAt = (part: Fraction, day: Date): Date =>
  intervalFromGuess(day, part.mul(MINUTES_IN_DAY).valueOf(), 0).from;

/** The grid's part of a resize: keeps edges in their column, on the steps and apart, and reports the new times. */
export function useResizeTarget({
  onResizeStart,
  onResizeEnd,
  dndSnapStepMinutes,
  minCellHeightMinutes,
  getColumnRef,
}: ResizeTargetOptions) {
  const [resizedUri, setResizedUri] = useState<EventKey | null>(null);
  const resizeCount = useRef(0);
  const isResizing = resizedUri !== null;
  const minHeight = getPartOfDay(minCellHeightMinutes);

  useEffect(() => {
    if (!isResizing) return;
    document.body.style.cursor = 'row-resize';
    return () => {
      document.body.style.cursor = 'initial';
    };
  }, [isResizing]);

  const getColumn = (cell: Cell<GridEvent>) => getColumnRef(getCellDay(cell).getDay()).current;

  return {
    isResizing,
    isCellResizing: (uri: EventKey) => uri === resizedUri,
    handleResizeStart: ({ data }: Cell<GridEvent>) => {
      resizeCount.current += 1;
      setResizedUri(data.uri);
      onResizeStart?.(data);
    },
    handleResizeTopMove: (cell: Cell<GridEvent>, y: number): Fraction => {
      const { top, bottom } = cell.inset;
      const column = getColumn(cell);
      if (!column) return top;
      const columnTop = column.getBoundingClientRect().top;
      const part = makeRelativeOffset(restrictTop(y, columnTop), columnTop, column.scrollHeight);
      // An event that midnight cuts off may already be shorter than the minimum height.
      const lowest = getLarger(top, bottom.sub(minHeight));
      return getSmaller(roundCoord(part, top, dndSnapStepMinutes), lowest);
    },
    handleResizeBottomMove: (cell: Cell<GridEvent>, y: number): Fraction => {
      const { top, bottom } = cell.inset;
      const column = getColumn(cell);
      if (!column) return bottom;
      const { top: columnTop, bottom: columnBottom } = column.getBoundingClientRect();
      const part = makeRelativeOffset(restrictBottom(y, columnBottom), columnTop, column.scrollHeight);
      const highest = getSmaller(bottom, top.add(minHeight));
      return getLarger(roundCoord(part, bottom, dndSnapStepMinutes), highest);
    },
    handleResizeEnd: (cell: Cell<GridEvent>, { top, bottom }: Inset) => {
      const event = cell.data;
      const day = getCellDay(cell);
      const newEvent = {
        ...event,
        // Keeps the time of an edge that wasn't moved, because that time may be on another day.
        from: top.equals(cell.inset.top) ? event.from : getTimeAt(top, day),
        to: bottom.equals(cell.inset.bottom) ? event.to : getTimeAt(bottom, day),
      };
      const count = resizeCount.current;
      // Ends the resize only after the click that may follow the release, so that the grid can ignore that click.
      setTimeout(() => {
        if (count === resizeCount.current) setResizedUri(null);
        onResizeEnd?.(newEvent, event);
      }, CLICK_DELAY);
    },
  };
}
