import { EventEmitter } from './EventEmitter';
import { maskMessage } from './maskMessage';

/** An event from the host. The payload isn't validated, so listeners must check it. */
export interface BridgeEvent {
  type: string;
  payload?: unknown;
}

export type BridgeListener = (event: BridgeEvent) => void;

declare global {
  /** The host's methods. The page sets an empty object if there is no host. */
  var CalendarJsBridge: Record<string, ((...params: unknown[]) => unknown) | undefined> | undefined;
  /** Functions that the host calls to send events to the page, one for each event. */
  var ExternalRouter: Record<string, (payload?: unknown) => void> | undefined;
}

const events = new EventEmitter<{ bridge: [BridgeEvent] }>();

export const isLegacy = (): boolean => Boolean(globalThis.CalendarJsBridge);

/** Calls a method of the host, if it exists. Errors of the host are thrown to the caller. */
export const sendLegacyBridge = (method: string, ...params: unknown[]): Promise<void> => {
  // Must be called on the object itself, because methods of injected objects throw if `this` is different.
  globalThis.CalendarJsBridge?.[method]?.(...params);
  return Promise.resolve();
};

export const legacySubscribe = (listener: BridgeListener): void => events.on('bridge', listener);

export const legacyUnsubscribe = (listener: BridgeListener): void => events.off('bridge', listener);

/** Registers a function for each event name in `ExternalRouter`, for the host to call. */
export const legacyInitialize = (types: readonly string[]): void => {
  for (const type of types) {
    globalThis.ExternalRouter ??= {};
    console.log(`legacy subscribed to ${type}`);
    globalThis.ExternalRouter[type] = (payload) => {
      console.log('emitted to bridge', type, ...maskMessage(type, [payload]));
      events.emit('bridge', payload === undefined ? { type } : { type, payload });
    };
  }
};
