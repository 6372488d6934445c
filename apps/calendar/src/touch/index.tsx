import { BridgeEventType, legacyInitialize } from '@quillon-core/bridge';
import { start } from './start';
import { retryScripts } from './steps/retryScripts';
import { startErrorReporter } from './steps/startErrorReporter';

retryScripts();
legacyInitialize(Object.values(BridgeEventType));
startErrorReporter();
start();
