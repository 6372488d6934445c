import { BehaviorSubject, Observable, Subject } from 'rxjs';

type HubHandler = (eventName: string, ...data: unknown[]) => void;

/** Functions that a legacy front end provides for exchanging messages with it. */
export interface HubMethods {
  pub?(eventName: string, ...data: unknown[]): void;
  sub?(eventName: string, handler: HubHandler): void;
  unsub?(eventName: string, handler?: HubHandler): void;
}

interface HubMessage {
  eventName: string;
  data: unknown[];
}

/** The initial dates of the event form. */
export interface FormDates {
  from: Date;
  to: Date;
  fullDay: boolean;
}

/**
 * Exchanges messages with a legacy front end that hosts the event form. The touch client has none, so there publishing
 * does nothing and no messages arrive.
 */
export class HubService {
  /** Messages that reached a handler registered through `sub`. */
  readonly event = new Subject<HubMessage>();
  readonly date = new BehaviorSubject<FormDates>({ from: new Date(), to: new Date(), fullDay: false });
  private methods?: HubMethods;

  /** Connects a front end. Ignored if one is already connected. */
  init(methods: HubMethods): void {
    this.methods ??= methods;
  }

  pub(eventName: string, ...data: unknown[]): void {
    this.methods?.pub?.(eventName, ...data);
  }

  sub(eventName: string, handler: HubHandler): void {
    this.methods?.sub?.(eventName, (name, ...data) => {
      handler(name, ...data);
      this.event.next({ eventName: name, data });
    });
  }

  unsub(eventName: string, handler?: HubHandler): void {
    this.methods?.unsub?.(eventName, handler);
  }

  /** Publishes a message and emits the response: the first of the given events that arrives. */
  request(responseEvents: readonly string[], eventName: string, ...data: unknown[]): Observable<HubMessage> {
    return new Observable<HubMessage>((subscriber) => {
      for (const name of responseEvents) {
        this.sub(name, (responseName, ...responseData) => {
          for (const each of responseEvents) this.unsub(each);
          subscriber.next({ eventName: responseName, data: responseData });
          subscriber.complete();
        });
      }
      this.pub(eventName, ...data);
    });
  }

  setDate(date: FormDates): void {
    this.date.next(date);
  }
}
