import { MINUTES_IN_DAY, MINUTES_IN_HOUR } from '@quillon/calendar-api';
import { isSameDay, startOfDay } from 'date-fns';
import type { RefObject } from 'react';
import { fullDayHeadHeight } from '../../../components/Grid/GridDayFullDays/sizes';
import { getClockMinutes } from '../../../components/Grid/geometry/interval';

/** Free space below the grid, in pixels. Also set in the style sheet. */
const GRID_BOTTOM = 20;
/** How much of the day is visible above the time at which the page opens. */
const LEAD_MINUTES = 30;

/** Returns NaN for other days than today while the user's working time is unknown. */
function getStartMinutes(day: Date, workingTimeFrom: string): number {
  const now = new Date();
  if (isSameDay(day, now)) return getClockMinutes(now);
  const [hours, minutes] = workingTimeFrom.split(':');
  return Number(hours) * MINUTES_IN_HOUR + Number(minutes);
}

/** Saves the scroll position of each day, and calculates the initial one. */
export class DayEventsPageScrollPositions {
  /** Positions in pixels, by the ISO string of the day's midnight. */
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
   * Today opens at the current time, other days at the start of the working time ("09:00"). `height` is the wrapper's
   * last measured height, or 0 if it hasn't been measured yet.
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

  /** Compares days, not strings, because the phone's time zone may have changed since the position was saved. */
  private findKey(day: Date): string | undefined {
    return [...this.positions.keys()].find((key) => isSameDay(new Date(key), day));
  }
}
