import type { ApolloClient } from '@apollo/client/core';
import type { DateRange, FetchEventsData, FetchEventsVariables } from '@quillon/calendar-api';
import { getNearestInterval } from './getNearestInterval';
import { type EventsQuery, loadEvents } from './loadEvents';

/** What a screen wants loaded, and whom the loads tell how they go. */
export interface RangeRequest {
  range: DateRange;
  query: EventsQuery;
  toVariables: (range: DateRange) => FetchEventsVariables;
  onLoading: (isLoading: boolean) => void;
  onSuccess: () => void;
  onFailure: (error: unknown) => void;
}

/**
 * Loads events for one screen: the range that it shows, the days around that range, and both again after a save. No
 * load rejects, except `reload`.
 */
export class RangeLoader {
  /** Whether the wider answer has come since the range alone was asked for. */
  private hasSurroundings = false;
  private shown: DateRange | undefined;
  /** Whether the server may answer from its own cache. */
  private isReadonly = false;
  /** How often events were changed from here: an answer from before the latest change would take it back. */
  private changes = 0;

  constructor(private readonly client: ApolloClient) {}

  /** Tells which range is in view; the returned function, that it is no longer. */
  show(range: DateRange): () => void {
    this.shown = range;
    return () => {
      this.shown = undefined;
    };
  }

  /** The range alone, which is there sooner. */
  async loadRange(request: RangeRequest, signal: AbortSignal): Promise<void> {
    this.report(request, true, signal);
    try {
      await this.load(request, request.range, signal);
    } catch {
      // The request has heard of it.
    }
    this.report(request, false, signal);
  }

  /** The range with the given number of days on each side. Gives the answer or the failure. */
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

  /** As `loadSurroundings`, with events that the server doesn't remember but looks up. */
  loadFresh(request: RangeRequest, days: number): Promise<unknown> {
    this.isReadonly = false;
    return this.loadSurroundings(request, days);
  }

  /** Brings exactly what is shown after a save elsewhere; the request hears nothing of it. */
  async reload(request: RangeRequest): Promise<void> {
    const { range, query, toVariables } = request;
    const changes = ++this.changes;
    const accept = () => changes === this.changes && this.isShown(request);
    await loadEvents(this.client, { query, variables: toVariables(range), accept });
  }

  /** Not every load is aborted when somebody moves on, and a late answer would take away what is shown by then. */
  private isShown({ range }: RangeRequest): boolean {
    const { shown } = this;
    return range.from.getTime() === shown?.from.getTime() && range.to.getTime() === shown.to.getTime();
  }

  /** What becomes of a load that another one has replaced, or of a range that is out of view, concerns nobody. */
  private report(request: RangeRequest, isLoading: boolean, signal?: AbortSignal): void {
    if (!signal?.aborted && this.isShown(request)) request.onLoading(isLoading);
  }

  /** Gives back whether an answer goes into the cache: the range alone doesn't where the wider one has come. */
  private take(isAlone: boolean): boolean {
    if (isAlone) return !this.hasSurroundings;
    this.hasSurroundings = true;
    return true;
  }

  private async load(request: RangeRequest, range: DateRange, signal?: AbortSignal) {
    const isAlone = range === request.range;
    try {
      let changes: number;
      let data: FetchEventsData | undefined;
      do {
        changes = this.changes;
        if (isAlone) this.hasSurroundings = false;
        data = await loadEvents(this.client, {
          query: request.query,
          variables: request.toVariables(range),
          headers: { 'X-Force-Readonly': String(this.isReadonly) },
          signal,
          accept: () => changes === this.changes && this.isShown(request) && this.take(isAlone),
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
