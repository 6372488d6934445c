import type { ApolloClient } from '@apollo/client/core';
import type { DateRange, FetchEventsData, FetchEventsVariables } from '@quillon/calendar-api';
import { getNearestInterval } from './getNearestInterval';
import { type EventsQuery, loadEvents } from './loadEvents';

/** The range that a screen loads, with the callbacks that report the progress of its loads. */
export interface RangeRequest {
  range: DateRange;
  query: EventsQuery;
  toVariables: (range: DateRange) => FetchEventsVariables;
  onLoading: (isLoading: boolean) => void;
  onSuccess: () => void;
  onFailure: (error: unknown) => void;
}

/**
 * Loads events for one screen: the range that it shows, and the days around that range. After a save, it reloads the
 * range and repeats the loads in progress. No method rejects, except `reload`.
 */
export class RangeLoader {
  /** Whether the surrounding days have been loaded since the last request for the range alone. */
  private hasSurroundings = false;
  private shown: DateRange | undefined;
  /** Whether the server may answer from its own cache. */
  private isReadonly = false;
  /** Number of reloads after saves. Responses from before the latest save aren't stored, because they would undo it. */
  private changes = 0;

  constructor(private readonly client: ApolloClient) {}

  /** Sets the range that is on screen. Returns the function that clears it. */
  show(range: DateRange): () => void {
    this.shown = range;
    return () => {
      this.shown = undefined;
    };
  }

  /** Loads only the range itself, which is faster. */
  async loadRange(request: RangeRequest, signal: AbortSignal): Promise<void> {
    this.report(request, true, signal);
    try {
      await this.load(request, request.range, signal);
    } catch {
      // Already reported by `onFailure`.
    }
    this.report(request, false, signal);
  }

  /** Loads the range with the given number of days on each side. Resolves with the response or the error. */
  async loadSurroundings(request: RangeRequest, days: number, signal?: AbortSignal): Promise<unknown> {
    this.report(request, true, signal);
    try {
      return await this.load(request, getNearestInterval(request.range, days), signal);
    } catch (error) {
      return error;
    } finally {
      this.isReadonly = true;
      this.report(request, false, signal);
    }
  }

  /** Like `loadSurroundings`, but the server doesn't respond from its own cache. */
  loadFresh(request: RangeRequest, days: number): Promise<unknown> {
    this.isReadonly = false;
    return this.loadSurroundings(request, days);
  }

  /** Reloads only the range on screen after a save elsewhere. Doesn't call the callbacks of the request. */
  async reload(request: RangeRequest): Promise<void> {
    const { range, query, toVariables } = request;
    const changes = ++this.changes;
    const accept = () => changes === this.changes && this.isShown(request);
    await loadEvents(this.client, { query, variables: toVariables(range), accept });
  }

  /** Some loads aren't aborted on navigation. Their late response would overwrite the range that is now on screen. */
  private isShown({ range }: RangeRequest): boolean {
    const { shown } = this;
    return range.from.getTime() === shown?.from.getTime() && range.to.getTime() === shown.to.getTime();
  }

  /** Ignores aborted loads and ranges that are no longer on screen. */
  private report(request: RangeRequest, isLoading: boolean, signal?: AbortSignal): void {
    if (!signal?.aborted && this.isShown(request)) request.onLoading(isLoading);
  }

  /** Whether to write a response to the cache. The range alone is skipped once the surrounding days have loaded. */
  private acceptResponse(isRangeOnly: boolean): boolean {
    if (isRangeOnly) return !this.hasSurroundings;
    this.hasSurroundings = true;
    return true;
  }

  private async load(request: RangeRequest, range: DateRange, signal?: AbortSignal) {
    const isRangeOnly = range === request.range;
    try {
      let changes: number;
      let data: FetchEventsData | undefined;
      do {
        changes = this.changes;
        if (isRangeOnly) this.hasSurroundings = false;
        data = await loadEvents(this.client, {
          query: request.query,
          variables: request.toVariables(range),
          headers: { 'X-Force-Readonly': String(this.isReadonly) },
          signal,
          accept: () => changes === this.changes && this.isShown(request) && this.acceptResponse(isRangeOnly),
        });
      } while (changes !== this.changes);
      request.onSuccess();
      return data;
    } catch (error) {
      request.onFailure(error);
      throw error;
    }
  }
}
