import { MINUTES_IN_DAY, MINUTES_IN_HOUR } from '@quillon/calendar-api';
import { isSameDay, startOfDay } from 'date-fns';
import type { RefObject } from 'react';
import { fullDayHeadHeight } from '../../../components/Grid/GridDayFullDays/sizes';
import { getClockMinutes } from '../../../components/Grid/geometry/interval';

/** Free space below the grid, in pixels. The style sheet repeats it. */
const GRID_BOTTOM = 20;
/** How much of the day is to be seen above the time that the page opens at. */
const LEAD_MINUTES = 30;

/** Not a number while the user's working time is unknown. */
function getStartMinutes(day: Date, workingTimeFrom: string): number {
  const now = new Date();
  if (isSameDay(day, now)) return getClockMinutes(now);
  const [hours, minutes] = workingTimeFrom.split(':');
  return Number(hours) * MINUTES_IN_HOUR + Number(minutes);
}

/** Remembers how far each day was scrolled, and knows where a day opens for the first time. */
export class DayEventsPageScrollPositions {
  /** Pixels by the day's midnight, as ISO 8601 text. */
  readonly positions = new Map<string, number>();

  isSaved(day: Date): boolean {
    return this.findPositionFor(day) !== null;
  }

  getSavedPosition(day: Date): number {
    return this.findPositionFor(day) ?? 0;
  }

  savePosition(day: Date): void {
    this.savePositionFor(day, document.documentElement.scrollTop);
  }

  /**
   * Today opens at the present time, other days at the beginning of the working time ("09:00"). `height` is the wrapper's
   * as last measured, 0 before that.
   */
  getInitialPosition(
    day: Date,
    height: number,
    wrapper: RefObject<HTMLElement | null>,
    workingTimeFrom: string,
  ): number {
    if (!height || !wrapper.current) return 0;
    const box = wrapper.current.getBoundingClientRect();
    const pixelsPerMinute = (box.height - GRID_BOTTOM) / MINUTES_IN_DAY;
    const top = box.top + document.documentElement.scrollTop;
    const minutes = getStartMinutes(day, workingTimeFrom) - LEAD_MINUTES;
    return top + minutes * pixelsPerMinute - fullDayHeadHeight;
  }

  findPositionFor(day: Date): number | null {
    const key = this.findKey(day);
    return key === undefined ? null : this.positions.get(key)!;
  }

  savePositionFor(day: Date, position: number): void {
    this.positions.set(this.findKey(day) ?? startOfDay(day).toISOString(), position);
  }

  /** Days are compared, not texts: the phone's time zone can have changed since. */
  private findKey(day: Date): string | undefined {
    return [...this.positions.keys()].find((key) => isSameDay(new Date(key), day));
  }
}
