import { BridgeEventType, legacyInitialize } from '@quillon-core/bridge';
import { start } from './start';
import { retryScripts } from './steps/retryScripts';
import { startErrorReporter } from './steps/startErrorReporter';

// In the built client, these modules are bundled into one function. Logging while it runs makes the browser look up the
// position in the source, and read all of it again.
queueMicrotask(() => {
  retryScripts();
  legacyInitialize(Object.values(BridgeEventType));
  startErrorReporter();
  start();
});
