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
import { limitWait, type SaveContext } from '../../common/graphql/limitWait';
import { toEventURI } from '../../helpers/events/eventUri';
import { randomUuid } from '../../utils/randomUuid';
import {
  buildEventUpdate,
  toEventInput,
  type UpdateEventData,
  type UpdateEventRequest,
} from './buildEventUpdate';
import { EVENT_NOT_FOUND } from './eventErrorTexts';
import { findStoredEvent, refreshStoredEvent } from './findStoredEvent';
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

/** Their answers name events by address. */
const EVENT_QUERIES = new Set<string | undefined>(['FetchEvent', 'FetchEvents', 'FetchInbox']);

/** One attempt to save an event. */
interface Save {
  /** What was asked for, and what of it was sent. */
  update: UpdateEventRequest;
  request: UpdateEventRequest;
  /** Where the series began, if the save moves it: nothing else tells afterwards whether it has. */
  seriesStart: Time | null;
  /** "done": the server has no answer, or none yet, but the event is where the save leads it. */
  state: 'running' | 'refused' | 'unanswered' | 'done';
  /** Resolves when the request is over, however it ended. */
  isOver: Promise<unknown>;
}

/** Whether the whole series of an occurrence is to begin at another time, repeat in another way, or go elsewhere. */
const changesSeries = (request: UpdateEventRequest): boolean =>
  Boolean(request.uri.recurrenceID) &&
  !isSplit(request) &&
  Boolean(
    request.newCalendar ||
      request.recurrence !== undefined ||
      (request.recurrenceRange !== RecurrenceRange.ONE && toEventInput(request)?.from),
  );

const makeNotFoundError = () => new CombinedGraphQLErrors({ errors: [{ message: EVENT_NOT_FOUND }] });

/** An event as somebody has it open. */
export interface OpenedEvent {
  /** Where it is by now, as far as that is known. */
  getAddress: () => EventURI;
  /** The same, as soon as it is certain. */
  locate: () => Promise<EventURI>;
  /** Whether anything has been saved since it was opened. */
  isOutdated: () => boolean;
  /** What a series that splits off is to be called: the same, however often that has to be sent. */
  newUID: UID;
  /** The save that is on its way from here. */
  running?: Promise<UpdateResult>;
  /** The latest one from here, if that has failed. */
  failed?: Save;
}

/**
 * The saves of events, and where they have led. The cache holds an event as it was before a save or as it is after it,
 * never a mixture: it changes in the one moment when the save's end is known. So whoever opens an event has its address
 * of that moment, and the moves since then lead on from it.
 */
export class EventSaves {
  /** What saves have done to addresses, in order. */
  private readonly moves: EventMove[] = [];
  /** The save of each event whose end isn't known: it is on its way, or has failed. */
  private readonly unsettled = new Map<UID, Save>();

  constructor(private readonly client: ApolloClient) {
    const settledAnswers = new ApolloLink((operation, forward) =>
      EVENT_QUERIES.has(operation.operationName) && !operation.getContext().isReview
        ? this.getSettledAnswer(() => forward(operation))
        : forward(operation),
    );
    client.setLink(settledAnswers.concat(client.link));
  }

  /** For whoever shows an event now. */
  open(address: EventURI): OpenedEvent {
    const known = this.moves.length;
    const getAddress = () => this.moves.slice(known).reduce((current, move) => move(current), address);
    const locate = () => this.whenSettled(getAddress, (current) => current);
    const isOutdated = () => this.moves.length > known;
    return { getAddress, locate, isOutdated, newUID: randomUuid() };
  }

  /** Tells that an event has changed where it is. Lists that are on their way may not know, and are asked for anew. */
  changed(): void {
    this.moves.push((address) => address);
  }

  /** Sends a change when it is known what has become of the one before. Gives nothing when there was nothing to send. */
  save(update: UpdateEventRequest, opened: OpenedEvent): Promise<UpdateResult> {
    return this.whenSettled(opened.getAddress, async (address) => {
      const { failed } = opened;
      const isDone = failed?.state === 'done' && isEqual(update, failed.update);
      const result = isDone ? undefined : await this.send(update, address, opened);
      opened.failed = undefined;
      return result;
    });
  }

  /** Calls back at once when no save of the event is unsettled: then nobody else can begin one before. */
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

  /** An answer may hold events as they were before a save or after it. It passes when it is as old as the cache. */
  private getSettledAnswer(ask: () => Observable<ApolloLink.Result>): Observable<ApolloLink.Result> {
    const known = this.moves.length;
    return ask().pipe(
      concatMap(async (answer) => {
        const saves = [...this.unsettled.values()];
        await Promise.all(saves.map((save) => this.review(save).catch((error) => this.giveUp(save, error))));
        return answer;
      }),
      concatMap((answer) => (known === this.moves.length ? of(answer) : this.getSettledAnswer(ask))),
    );
  }

  private send(update: UpdateEventRequest, uri: EventURI, opened: OpenedEvent): Promise<UpdateResult> {
    const { newUID } = opened;
    // What has split off holds nothing but the following ones.
    const hasSplit = uri.uid === newUID && update.recurrenceRange === RecurrenceRange.FOLLOWING;
    const request = {
      ...update,
      uri,
      newUID,
      // It has been moved already, or the user wants it back where it still is.
      newCalendar: update.newCalendar === uri.calendar ? undefined : update.newCalendar,
      recurrenceRange: hasSplit ? RecurrenceRange.ALL : update.recurrenceRange,
      // With a rule of its own it is to be like the open event, which the earlier attempt may not have reached.
      updatedFields:
        hasSplit && update.recurrence && !update.keepsOccurrences ? undefined : update.updatedFields,
    };
    const save: Save = { update, request, seriesStart: null, state: 'running', isOver: Promise.resolve() };
    this.unsettled.set(uri.uid, save);
    const result = limitWait(async (context) => {
      if (changesSeries(request) || opened.isOutdated()) {
        const [event, series] = await Promise.all([
          refreshStoredEvent(this.client, uri, context),
          uri.recurrenceID && findStoredEvent(this.client, { ...uri, recurrenceID: null }, context),
        ]);
        // Otherwise the server would change the series of an occurrence that is gone.
        if (!event) throw makeNotFoundError();
        if (series) save.seriesStart = series.from;
      }
      const start = this.getSeriesStart(uri);
      if (start) {
        // The others follow a series that is open as a whole as they follow its first occurrence.
        save.request = { ...request, uri: { ...uri, recurrenceID: start } };
        save.seriesStart = start;
      }
      const mutation = buildEventUpdate(this.client.cache, { options: { context }, ...request });
      return mutation ? this.client.mutate({ ...mutation, fetchPolicy: 'no-cache' }) : undefined;
    }).then(
      (answer) => {
        this.end(save, save.request, getOutcome(save.request, answer?.data ?? {}));
        return answer;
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

  /** When a series begins that is open as a whole; null for any other event. */
  private getSeriesStart(uri: EventURI): Time | null {
    if (uri.recurrenceID) return null;
    const stored = getEventFragment(uri, this.client.cache, SeriesStart);
    return stored?.recurrence ? stored.from.toISOString() : null;
  }

  /** Asks the server what it has done of a save that failed, or has no answer yet. */
  private async review(save: Save): Promise<void> {
    const { uri, newCalendar, recurrenceRange, organizerEmail } = save.request;
    if (!this.isUnsettled(save)) return;
    // While the server is asked, it may carry out the save, and that may end.
    const isRunning = save.state === 'running';
    const address = await limitWait((context) => this.findSaved(save, context));
    // The calendar changes last.
    const isDone = !isEqual(address, uri) && address.calendar === (newCalendar ?? uri.calendar);
    if (!this.isUnsettled(save) || (isRunning && !isDone)) return;
    // Of a half-done attempt only the address is known for certain.
    const isWhole = isDone && save.state !== 'refused';
    if (isWhole) save.state = 'done';
    this.end(save, isWhole ? save.request : { uri, recurrenceRange, organizerEmail }, { address });
  }

  /**
   * A server that answers everything but where an event is would keep all lists waiting. Whoever has that event open can't
   * change it any more: it might be another one by now.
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

  /** Where the event of a save is: the server may have done all that it was asked for, the first steps, or nothing. */
  private async findSaved({ request, seriesStart }: Save, context: SaveContext): Promise<EventURI> {
    const { uri, newUID, newCalendar, recurrence } = request;
    const splits = isSplit(request);
    if (!splits && !newCalendar && !seriesStart && recurrence === undefined) return uri;
    for (const uid of splits && newUID ? [newUID, uri.uid] : [uri.uid]) {
      for (const calendar of new Set([newCalendar ?? uri.calendar, uri.calendar])) {
        const series = await findStoredEvent(this.client, { uid, calendar, recurrenceID: null }, context);
        if (!series) continue;
        const { recurrenceID: opened } = uri;
        if (!opened) return { uid, calendar, recurrenceID: null };
        if (series.recurrence) {
          const oldStart = uid === uri.uid ? seriesStart : opened;
          return { uid, calendar, recurrenceID: shiftStart(opened, oldStart, series.from) };
        }
        // Of a series that others have stopped, another occurrence may be left.
        const from = recurrence === null && toEventInput(request)?.from;
        const isLeft = from && new Date(from).getTime() === parseDateTime(series.from).getTime();
        return isLeft ? { uid, calendar, recurrenceID: null } : uri;
      }
    }
    return uri;
  }

  private isUnsettled(save: Save): boolean {
    return this.unsettled.get(save.request.uri.uid) === save;
  }

  /** The answer may come after the server has been asked. */
  private end(save: Save, changes: UpdateEventRequest, outcome: EventUpdateOutcome): void {
    if (!this.isUnsettled(save)) return;
    this.unsettled.delete(save.request.uri.uid);
    this.moves.push(storeEventUpdate(this.client.cache, changes, outcome));
  }
}

const savesOfClients = new WeakMap<ApolloClient, EventSaves>();

export function useEventSaves(): EventSaves {
  const client = useApolloClient();
  const saves = savesOfClients.get(client) ?? new EventSaves(client);
  savesOfClients.set(client, saves);
  return saves;
}

type ShownEvent = Pick<Event, 'uid' | 'recurrenceID'> & { calendar: Pick<Event['calendar'], 'uid'> };

/** The event that a component shows from its first drawing on. */
export function useOpenedEvent({ uid, calendar, recurrenceID }: ShownEvent): RefObject<OpenedEvent> {
  const saves = useEventSaves();
  const [opened] = useState(() => ({ current: saves.open(toEventURI(uid, calendar.uid, recurrenceID)) }));
  return opened;
}
