import type { DateRange } from '@quillon/calendar-api';

/**
 * Decides which answers go into the cache, which holds one at a time: the answer for a range alone takes the days
 * around it away, and whoever moves on would find an empty day. `expect…` tells that a load begins, `take…` that its
 * answer is there, and gives back whether it goes into the cache.
 */
export class CachedRange {
  /** What the latest answer was for. */
  private range: DateRange | undefined;
  /** The load of the days around the shown range: whether it is under way, or has brought what the cache holds. */
  private surroundings: 'old' | 'coming' | 'fresh' = 'old';

  expectSurroundings(): void {
    this.surroundings = 'coming';
  }

  missSurroundings(): void {
    this.surroundings = 'old';
  }

  takeSurroundings(range: DateRange): boolean {
    this.surroundings = 'fresh';
    return this.take(range);
  }

  expectRange(): void {
    // What came earlier is older than the answer to this load.
    if (this.surroundings === 'fresh') this.surroundings = 'old';
  }

  /** Nobody needs the range alone where the wider answer has come, or is on its way while the range can be seen already. */
  takeRange(range: DateRange): boolean {
    const isSeen = !!this.range && this.range.from <= range.from && range.to <= this.range.to;
    return !(isSeen && this.surroundings !== 'old') && this.take(range);
  }

  take(range: DateRange): true {
    this.range = range;
    return true;
  }
}
