import {
  AttendeeStatus,
  type Event,
  oldDateTimeDecoder,
  RecurrenceRange,
  type ReminderRecord,
  type Time,
  type UID,
} from '@quillon/calendar-api';
import { AsyncSubject, combineLatest, concat, map, type Observable, of, Subject, switchMap, tap } from 'rxjs';
import { parseReminders } from '../helpers/reminders/unitReminders';
import type { ApiService } from './ApiService';
import type { HubService } from './HubService';
import type { LocalStorageService } from './LocalStorageService';

export type Reaction = 'accepted' | 'tentative' | 'declined';
/** The legacy front end's names for the same reactions. */
type HubReaction = 'accept' | 'tentate' | 'decline';

export const eventReactions: Readonly<Record<Reaction, HubReaction>> = {
  accepted: 'accept',
  tentative: 'tentate',
  declined: 'decline',
};

export const reactEventStatuses: Readonly<Record<HubReaction, AttendeeStatus>> = {
  accept: AttendeeStatus.ACCEPTED,
  tentate: AttendeeStatus.TENTATIVE,
  decline: AttendeeStatus.DECLINED,
};

/** The changes that the edit form sends to the legacy front end. Other fields are passed on unchanged. */
export interface ChangeEventParams {
  reminders?: readonly ReminderRecord[];
  [field: string]: unknown;
}

/**
 * Changes events for the form store. `reactEvent`, `deleteEvent` and `changeEvent` go through a legacy front end;
 * without one, their observables never emit.
 */
export class EventsService {
  readonly events = new Subject<Event[]>();

  constructor(
    private readonly localStorageService: Pick<LocalStorageService, 'get' | 'set'>,
    private readonly api: Pick<ApiService, 'events' | 'reactEvent' | 'markEventSpam'>,
    private readonly hub: Pick<HubService, 'request' | 'pub'>,
  ) {
    combineLatest([localStorageService.get('events'), api.events]).subscribe(([stored, fetched]) => {
      if (!stored) this.localStorageService.set('events', fetched);
      this.events.next(fetched);
    });
  }

  /** Emits "confirmed" once the user has confirmed, and the reaction once the server has accepted it. */
  reactEvent(uid: UID, calendar: UID, reaction: Reaction, recurrenceId?: string) {
    const hubReaction = eventReactions[reaction];
    const send = (comment: unknown) =>
      this.reactEventApi(
        uid,
        calendar,
        hubReaction,
        recurrenceId && oldDateTimeDecoder(recurrenceId),
        typeof comment === 'string' ? comment : undefined,
      ).pipe(
        tap({
          next: () => this.hub.pub('event:set-status-success'),
          error: () => this.hub.pub('event:set-status-error'),
        }),
        map(() => reaction),
      );
    return this.hub
      .request(['event:set-status-confirm'], 'event:set-status-start', hubReaction)
      .pipe(switchMap(({ data: [comment] }) => concat(of('confirmed' as const), send(comment))));
  }

  reactEventApi(uid: UID, calendar: UID, reaction: HubReaction, recurrenceID?: Time, comment?: string) {
    return this.api.reactEvent({
      input: {
        uid,
        calendar,
        status: reactEventStatuses[reaction],
        ...(recurrenceID && { recurrenceID, recurrenceRange: RecurrenceRange.ALL }),
        ...(comment && { comment }),
      },
    });
  }

  deleteEvent(): Observable<void> {
    return this.hub.request(['event:delete-success'], 'event:delete-start').pipe(map(() => undefined));
  }

  markEventSpam(uid: UID, calendar: UID) {
    return this.api.markEventSpam({ event: { uid, calendar } });
  }

  /** Sends the change immediately, even without a subscriber. If it fails, the error is the name of the error event. */
  changeEvent(params: ChangeEventParams): Observable<{ isCancel: boolean }> {
    const outcome = new AsyncSubject<{ isCancel: boolean }>();
    this.hub
      .request(['edit:submit:success', 'edit:submit:error', 'edit:submit:cancel'], 'edit:submit', {
        ...params,
        reminders: parseReminders(params.reminders ?? []),
      })
      .pipe(
        map(({ eventName }) => {
          if (eventName === 'edit:submit:error') throw eventName;
          return { isCancel: eventName === 'edit:submit:cancel' };
        }),
      )
      .subscribe(outcome);
    return outcome;
  }
}
