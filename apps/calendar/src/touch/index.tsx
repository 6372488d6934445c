import { BridgeEventType, legacyInitialize } from '@quillon-core/bridge';
import { start } from './start';
import { retryScripts } from './steps/retryScripts';
import { startErrorReporter } from './steps/startErrorReporter';

// The built client's modules are one function. Whoever logs while it runs makes the browser look for the place in its
// source, and so read all of it once more.
queueMicrotask(() => {
  retryScripts();
  legacyInitialize(Object.values(BridgeEventType));
  startErrorReporter();
  start();
});
