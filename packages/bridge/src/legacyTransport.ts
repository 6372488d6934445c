import { EventEmitter } from './EventEmitter';
import { maskMessage } from './maskMessage';

/** One event of the host. The payload comes from outside: whoever reads it checks it. */
export interface BridgeEvent {
  type: string;
  payload?: unknown;
}

export type BridgeListener = (event: BridgeEvent) => void;

declare global {
  /** The host's methods. The page makes an empty one when no host did. */
  var CalendarJsBridge: Record<string, ((...params: unknown[]) => unknown) | undefined> | undefined;
  /** The page's entry points, one for each event of the host. */
  var ExternalRouter: Record<string, (payload?: unknown) => void> | undefined;
}

const events = new EventEmitter<{ bridge: [BridgeEvent] }>();

export const isLegacy = (): boolean => Boolean(globalThis.CalendarJsBridge);

/** Calls a method of the host; one that it lacks is skipped. An exception of the host reaches the caller. */
export const sendLegacyBridge = (method: string, ...params: unknown[]): Promise<void> => {
  // Injected objects refuse calls with another receiver, so the method is never taken off its object.
  globalThis.CalendarJsBridge?.[method]?.(...params);
  return Promise.resolve();
};

export const legacySubscribe = (listener: BridgeListener): void => events.on('bridge', listener);

export const legacyUnsubscribe = (listener: BridgeListener): void => events.off('bridge', listener);

/** Gives the host one entry point for each event name. */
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
