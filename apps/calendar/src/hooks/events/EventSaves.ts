import type { ApolloClient } from '@apollo/client/core';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { ApolloLink } from '@apollo/client/link';
import { useApolloClient } from '@apollo/client/react';
import { type Event, type EventURI, RecurrenceRange, type Time, type UID } from '@quillon/calendar-api';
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
import { findStoredEvent } from './findStoredEvent';
import { isSplit } from './getUpdateEventMutationString';
import {
  type EventMove,
  type EventUpdateOutcome,
  getOutcome,
  shiftStart,
  storeEventUpdate,
} from './storeEventUpdate';

export type UpdateResult = ApolloClient.MutateResult<UpdateEventData> | undefined;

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
        await Promise.all([...this.unsettled.values()].map((save) => this.review(save)));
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
    };
    const save: Save = { update, request, seriesStart: null, state: 'running', isOver: Promise.resolve() };
    this.unsettled.set(uri.uid, save);
    const result = limitWait(async (context) => {
      // The server would move the series of an occurrence that is gone. Whom it has invited by now counts, too.
      if (
        (request.newCalendar || opened.isOutdated()) &&
        !(await findStoredEvent(this.client, uri, context))
      ) {
        throw new CombinedGraphQLErrors({ errors: [{ message: EVENT_NOT_FOUND }] });
      }
      const changesSeries = uri.recurrenceID && request.recurrenceRange !== RecurrenceRange.ONE;
      if (changesSeries && !isSplit(request) && toEventInput(request)?.from) {
        const series = await findStoredEvent(this.client, { ...uri, recurrenceID: null }, context);
        save.seriesStart = series?.from ?? null;
      }
      const mutation = buildEventUpdate(this.client.cache, { options: { context }, ...request });
      return mutation ? this.client.mutate({ ...mutation, fetchPolicy: 'no-cache' }) : undefined;
    }).then(
      (answer) => {
        this.end(save, request, getOutcome(request, answer?.data ?? {}));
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

  /** Asks the server what it has done of a save that failed, or has no answer yet. */
  private async review(save: Save): Promise<void> {
    const { uri, newCalendar, recurrenceRange, organizerEmail } = save.request;
    if (!this.isUnsettled(save)) return;
    const address = await limitWait((context) => this.findSaved(save, context)).catch((error) => {
      // A server that answers everything but this would keep all lists waiting.
      if (error instanceof ResponseError && error.status > 0) return uri;
      throw error;
    });
    // The calendar changes last.
    const isDone = !isEqual(address, uri) && address.calendar === (newCalendar ?? uri.calendar);
    if (!this.isUnsettled(save) || (save.state === 'running' && !isDone)) return;
    // Of a half-done attempt only the address is known for certain.
    const isWhole = isDone && save.state !== 'refused';
    if (isWhole) save.state = 'done';
    this.end(save, isWhole ? save.request : { uri, recurrenceRange, organizerEmail }, { address });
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
        const oldStart = uid === uri.uid ? seriesStart : uri.recurrenceID;
        const { recurrenceID: opened } = uri;
        const isOccurrence = opened && series.recurrence;
        const recurrenceID = isOccurrence ? shiftStart(opened, oldStart, series.from) : null;
        return { uid, calendar, recurrenceID };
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
