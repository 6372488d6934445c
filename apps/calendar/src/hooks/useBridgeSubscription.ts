import { type BridgeEvent, type BridgeEventType, subscribe, unsubscribe } from '@quillon-core/bridge';
import { type DependencyList, useEffect } from 'react';

/** Hears one kind of host event until the function that it gives back is called. */
export function listenToHost(type: BridgeEventType, callback: (payload: unknown) => void): () => void {
  const listener = (event: BridgeEvent) => {
    if (event.type === type) callback(event.payload);
  };
  subscribe(listener);
  return () => unsubscribe(listener);
}

/**
 * Hears one kind of host event while the component is mounted. The callback in force is the one given when
 * `deps` last changed.
 */
export function useBridgeSubscription(
  type: BridgeEventType,
  callback: (payload: unknown) => void,
  deps: DependencyList = [],
): void {
  useEffect(() => listenToHost(type, callback), [type, ...deps]);
}
