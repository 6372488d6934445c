import { allowSending } from '@quillon-core/bridge';

let isOpen = false;

/** Lets everything out to the host, "onAppLoaded" first. The client loads once: later calls do nothing. */
export function openHostGate(): void {
  if (isOpen) return;
  isOpen = true;
  allowSending('onAppLoaded');
}
