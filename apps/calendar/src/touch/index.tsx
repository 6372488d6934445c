import { BridgeEventType, legacyInitialize } from '@quillon-core/bridge';
import { start } from './start';
import { startErrorReporter } from './steps/startErrorReporter';

legacyInitialize(Object.values(BridgeEventType));
startErrorReporter();
start();
