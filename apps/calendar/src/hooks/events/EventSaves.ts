import type { ApolloClient } from '@apollo/client/core';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { ApolloLink } from '@apollo/client/link';
import { useApolloClient } from '@apollo/client/react';
import {
  type Event,
  type EventURI,
  gql,
  parseDateTime,
  RecurrenceRange,
  type Time,
  type UID,
} from '@quillon/calendar-api';
import { isEqual } from 'es-toolkit';
import { type RefObject, useState } from 'react';
import { concatMap, type Observable, of } from 'rxjs';
import { getGraphQLErrors, ResponseError } from '../../common/graphql/errors';
import { type SaveContext, withRequestTimeout } from '../../common/graphql/withRequestTimeout';
import { toEventURI } from '../../helpers/events/eventUri';
import { randomUuid } from '../../utils/randomUuid';
import {
  buildEventUpdate,
  toEventInput,
  type UpdateEventData,
  type UpdateEventRequest,
} from './buildEventUpdate';
import { EVENT_NOT_FOUND } from './eventErrorTexts';
import { findStoredEvent, refreshCachedEvent } from './findStoredEvent';
import { getEventFragment } from './getEventFragment';
import { isSplit } from './getUpdateEventMutationString';
import {
  type EventMove,
  type EventUpdateOutcome,
  getOutcome,
  shiftStart,
  storeEventUpdate,
} from './storeEventUpdate';

export type UpdateResult = ApolloClient.MutateResult<UpdateEventData> | undefined;

const SeriesStart = gql<Pick<Event, 'from' | 'recurrence'>, never>(`
  fragment SeriesStart on Event { from fullDay recurrence { freq } }
`);

/** Queries whose responses contain the addresses of events, which a save can change. */
const EVENT_QUERIES = new Set<string | undefined>(['FetchEvent', 'FetchEvents', 'FetchInbox']);

/** One attempt to save an event. */
interface Save {
  /** The update as the caller requested it. */
  update: UpdateEventRequest;
  /** The update as it was sent, but a series that is open as a whole has the address of its first occurrence. */
  request: UpdateEventRequest;
  /** The start of the series before a save that may move it. Only this tells afterwards whether it has moved. */
  seriesStart: Time | null;
  /** "done": no response has arrived, but the event is already at its new address. */
  state: 'running' | 'refused' | 'unanswered' | 'done';
  /** Resolves when the request is over, however it ended. */
  isOver: Promise<unknown>;
}

/** Whether a request changes the start, the recurrence rule or the calendar of an occurrence's whole series. */
const changesSeries = (request: UpdateEventRequest): boolean =>
  Boolean(request.uri.recurrenceID) &&
  !isSplit(request) &&
  Boolean(
    request.newCalendar ||
      request.recurrence !== undefined ||
      (request.recurrenceRange !== RecurrenceRange.ONE && toEventInput(request)?.from),
  );

const makeNotFoundError = () => new CombinedGraphQLErrors({ errors: [{ message: EVENT_NOT_FOUND }] });

/** An event that is open in a component. Its address can change with each save. */
export interface OpenedEvent {
  /** Returns the latest known address of the event. */
  getAddress: () => EventURI;
  /** Like `getAddress`, but waits until the outcome of each save of the event is known. */
  getSettledAddress: () => Promise<EventURI>;
  /** Whether anything has been saved since the event was opened. */
  isOutdated: () => boolean;
  /** The UID for a series that splits off. It stays the same when a save is retried. */
  newUID: UID;
  /** The save in progress that was started by this component. */
  running?: Promise<UpdateResult>;
  /** The latest save that was started by this component, if it has failed. */
  failed?: Save;
}

/**
 * Saves events, and tracks how their addresses change. The cache contains an event as it was before a save or as it is
 * after it, never a mixture: it is updated in one step, once the outcome of the save is known. So the address that an
 * event is opened with matches the cache at that moment, and the moves since then lead to its current address.
 */
export class EventSaves {
  /** The address changes of all saves, in order. */
  private readonly moves: EventMove[] = [];
  /** The saves whose outcome isn't known, because they are in progress or have failed, by the UID of their event. */
  private readonly unsettled = new Map<UID, Save>();

  constructor(private readonly client: ApolloClient) {
    const settledResponsesLink = new ApolloLink((operation, forward) =>
      EVENT_QUERIES.has(operation.operationName) && !operation.getContext().isReview
        ? this.getSettledResponse(() => forward(operation))
        : forward(operation),
    );
    client.setLink(settledResponsesLink.concat(client.link));
  }

  /** Starts to track the address of an event that is shown from now on. */
  open(address: EventURI): OpenedEvent {
    const moveCount = this.moves.length;
    const getAddress = () => this.moves.slice(moveCount).reduce((current, move) => move(current), address);
    const getSettledAddress = () => this.whenSettled(getAddress, (current) => current);
    const isOutdated = () => this.moves.length > moveCount;
    return { getAddress, getSettledAddress, isOutdated, newUID: randomUuid() };
  }

  /** Reports a change that doesn't move an event. Lists in flight may lack the change, so they are fetched again. */
  changed(): void {
    this.moves.push((address) => address);
  }

  /** Sends an update once the outcome of the previous one is known. Resolves with undefined if nothing was sent. */
  save(update: UpdateEventRequest, opened: OpenedEvent): Promise<UpdateResult> {
    return this.whenSettled(opened.getAddress, async (address) => {
      const { failed } = opened;
      const isDone = failed?.state === 'done' && isEqual(update, failed.update);
      const result = isDone ? undefined : await this.send(update, address, opened);
      opened.failed = undefined;
      return result;
    });
  }

  /** Calls the action as soon as no save of the event is unsettled, before another one can start. */
  private async whenSettled<Result>(
    getAddress: () => EventURI,
    action: (address: EventURI) => Result | Promise<Result>,
  ): Promise<Result> {
    for (;;) {
      const address = getAddress();
      const save = this.unsettled.get(address.uid);
      if (!save) return action(address);
      await this.review(save);
      if (save.state === 'running') await save.isOver;
    }
  }

  /**
   * Returns a response that matches the cache. A response may contain events from before or after a save, so the query
   * is repeated if a save has ended in the meantime.
   */
  private getSettledResponse(sendQuery: () => Observable<ApolloLink.Result>): Observable<ApolloLink.Result> {
    const moveCount = this.moves.length;
    return sendQuery().pipe(
      concatMap(async (response) => {
        const saves = [...this.unsettled.values()];
        await Promise.all(saves.map((save) => this.review(save).catch((error) => this.giveUp(save, error))));
        return response;
      }),
      concatMap((response) =>
        moveCount === this.moves.length ? of(response) : this.getSettledResponse(sendQuery),
      ),
    );
  }

  private send(update: UpdateEventRequest, uri: EventURI, opened: OpenedEvent): Promise<UpdateResult> {
    const { newUID } = opened;
    // Whether an earlier attempt has split off the series. It then contains only the following occurrences.
    const hasSplit = uri.uid === newUID && update.recurrenceRange === RecurrenceRange.FOLLOWING;
    // Whether the event has begun to repeat since it was opened.
    const hasBegunToRepeat = uri.recurrenceID && !update.uri.recurrenceID;
    const isWholeSeries = hasSplit || hasBegunToRepeat;
    const request = {
      ...update,
      uri,
      newUID,
      // The event may already be in this calendar, after an earlier attempt or because the user has changed it back.
      newCalendar: update.newCalendar === uri.calendar ? undefined : update.newCalendar,
      recurrenceRange: isWholeSeries ? RecurrenceRange.ALL : update.recurrenceRange,
      // Undefined sends all fields: a series that gets its own rule must match the open event, whatever an earlier
      // attempt has saved.
      updatedFields:
        isWholeSeries && update.recurrence && !update.keepsOccurrences ? undefined : update.updatedFields,
    };
    const save: Save = { update, request, seriesStart: null, state: 'running', isOver: Promise.resolve() };
    this.unsettled.set(uri.uid, save);
    const result = withRequestTimeout(async (context) => {
      if (changesSeries(request) || opened.isOutdated()) {
        const [event, series] = await Promise.all([
          refreshCachedEvent(this.client, uri, context),
          uri.recurrenceID && findStoredEvent(this.client, { ...uri, recurrenceID: null }, context),
        ]);
        // Otherwise the server would change the series of an occurrence that is gone.
        if (!event) throw makeNotFoundError();
        if (series) save.seriesStart = series.from;
      }
      const start = this.getSeriesStart(uri);
      if (start) {
        // If a series is open as a whole, its other occurrences move along as if the first one was open.
        save.request = { ...request, uri: { ...uri, recurrenceID: start } };
        save.seriesStart = start;
      }
      const mutation = buildEventUpdate(this.client.cache, { options: { context }, ...request });
      return mutation ? this.client.mutate({ ...mutation, fetchPolicy: 'no-cache' }) : undefined;
    }).then(
      (response) => {
        this.end(save, save.request, getOutcome(save.request, response?.data ?? {}));
        return response;
      },
      (error) => {
        if (getGraphQLErrors(error).length > 0) save.state = 'refused';
        else if (save.state === 'running') save.state = 'unanswered';
        opened.failed = save;
        throw error;
      },
    );
    save.isOver = result.catch(() => {});
    return result;
  }

  /** Returns the start of a series that is open as a whole, or null for any other event. */
  private getSeriesStart(uri: EventURI): Time | null {
    if (uri.recurrenceID) return null;
    const stored = getEventFragment(uri, this.client.cache, SeriesStart);
    return stored?.recurrence ? stored.from.toISOString() : null;
  }

  /** Asks the server how much of a save it has carried out, if the save has failed or has no response yet. */
  private async review(save: Save): Promise<void> {
    const { uri, newCalendar, recurrenceRange, organizerEmail } = save.request;
    if (!this.isUnsettled(save)) return;
    // Read before the query: if the save is still running now, the server may carry it out only after that query.
    const isRunning = save.state === 'running';
    const address = await withRequestTimeout((context) => this.findSavedAddress(save, context));
    // The move to another calendar is the last step of a save.
    const isDone = !isEqual(address, uri) && address.calendar === (newCalendar ?? uri.calendar);
    if (!this.isUnsettled(save) || (isRunning && !isDone)) return;
    // If a save was carried out only in part, nothing but the address is certain.
    const isComplete = isDone && save.state !== 'refused';
    if (isComplete) save.state = 'done';
    this.end(save, isComplete ? save.request : { uri, recurrenceRange, organizerEmail }, { address });
  }

  /**
   * Gives up on a save whose outcome can't be determined, because no list could be loaded otherwise. Components that
   * have the event open can't change it any more: its address may belong to another occurrence by now.
   */
  private giveUp(save: Save, error: unknown): void {
    const isOffline = error instanceof ResponseError && error.status === 0;
    if (isOffline) throw error;
    if (!this.isUnsettled(save)) return;
    const { uid } = save.request.uri;
    this.unsettled.delete(uid);
    this.moves.push((address) => {
      if (address.uid === uid) throw makeNotFoundError();
      return address;
    });
  }

  /** Finds the address of a save's event. The server may have carried out the save fully, partly or not at all. */
  private async findSavedAddress({ request, seriesStart }: Save, context: SaveContext): Promise<EventURI> {
    const { uri, newUID, newCalendar, recurrence } = request;
    const splits = isSplit(request);
    if (!splits && !newCalendar && !seriesStart && recurrence === undefined) return uri;
    for (const uid of splits && newUID ? [newUID, uri.uid] : [uri.uid]) {
      // The old calendar comes first, because the new one may contain a copy of the event under the same UID.
      for (const calendar of new Set([uri.calendar, newCalendar ?? uri.calendar])) {
        const series = await findStoredEvent(this.client, { uid, calendar, recurrenceID: null }, context);
        if (!series) continue;
        const { recurrenceID: opened } = uri;
        if (!opened) {
          // A single event that begins to repeat becomes the first occurrence of its series. If the frequency is not the
          // requested one, the event repeats because of another device's change, and this save wasn't carried out.
          const repeats = recurrence && series.recurrence?.freq === recurrence.freq;
          return { uid, calendar, recurrenceID: repeats ? series.from : null };
        }
        if (series.recurrence) {
          const oldStart = uid === uri.uid ? seriesStart : opened;
          return { uid, calendar, recurrenceID: shiftStart(opened, oldStart, series.from) };
        }
        // If someone else has ended the series, the remaining event may be another occurrence.
        const from = recurrence === null && (toEventInput(request)?.from ?? parseDateTime(opened));
        const isSameOccurrence = from && new Date(from).getTime() === parseDateTime(series.from).getTime();
        return isSameOccurrence ? { uid, calendar, recurrenceID: null } : uri;
      }
    }
    return uri;
  }

  private isUnsettled(save: Save): boolean {
    return this.unsettled.get(save.request.uri.uid) === save;
  }

  /** Ends a save, unless `review` has already done so: the response may arrive later than that. */
  private end(save: Save, changes: UpdateEventRequest, outcome: EventUpdateOutcome): void {
    if (!this.isUnsettled(save)) return;
    this.unsettled.delete(save.request.uri.uid);
    this.moves.push(storeEventUpdate(this.client.cache, changes, outcome));
  }
}

const savesByClient = new WeakMap<ApolloClient, EventSaves>();

export function useEventSaves(): EventSaves {
  const client = useApolloClient();
  const saves = savesByClient.get(client) ?? new EventSaves(client);
  savesByClient.set(client, saves);
  return saves;
}

type ShownEvent = Pick<Event, 'uid' | 'recurrenceID'> & { calendar: Pick<Event['calendar'], 'uid'> };

/** Tracks the address of the event that a component shows, from its first render on. */
export function useOpenedEvent({ uid, calendar, recurrenceID }: ShownEvent): RefObject<OpenedEvent> {
  const saves = useEventSaves();
  const [opened] = useState(() => ({ current: saves.open(toEventURI(uid, calendar.uid, recurrenceID)) }));
  return opened;
}
