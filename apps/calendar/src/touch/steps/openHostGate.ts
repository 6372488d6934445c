import { allowSending } from '@quillon-core/bridge';

let isOpen = false;

/** Starts sending messages to the host, "onAppLoaded" first. Later calls do nothing, as the app loads only once. */
export function openHostGate(): void {
  if (isOpen) return;
  isOpen = true;
  allowSending('onAppLoaded');
}
