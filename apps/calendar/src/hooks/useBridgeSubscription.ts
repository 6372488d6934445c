import { type BridgeEvent, type BridgeEventType, subscribe, unsubscribe } from '@quillon-core/bridge';
import { type DependencyList, useEffect } from 'react';

/** Subscribes to one type of host event. Returns the unsubscribe function. */
export function listenToHost(type: BridgeEventType, callback: (payload: unknown) => void): () => void {
  const listener = (event: BridgeEvent) => {
    if (event.type === type) callback(event.payload);
  };
  subscribe(listener);
  return () => unsubscribe(listener);
}

/**
 * Subscribes to one type of host event while the component is mounted. A new callback takes effect only when `deps`
 * change.
 */
export function useBridgeSubscription(
  type: BridgeEventType,
  callback: (payload: unknown) => void,
  deps: DependencyList = [],
): void {
  useEffect(() => listenToHost(type, callback), [type, ...deps]);
}
