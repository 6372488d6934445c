import { maskErrorText } from '@quillon-core/bridge/mask';
import type { AxiosInstance } from 'axios';
import { calvoLogger } from 'core-logger';
import { addAxiosLoggerInterceptor } from 'core-logger/addAxiosLoggerInterceptor';
import { sendLog } from './sendLog';

interface CoreLoggerOptions {
  /** How many entries the journal keeps. */
  storeLast: number;
  instances: readonly AxiosInstance[];
}

/** Moves the script errors that the page has collected so far to the journal, and sends later ones there directly. */
function takeOverRuntimeErrors(): void {
  const { runtimeErrors } = window;
  if (!runtimeErrors) return;
  // A promise can be rejected without any error.
  runtimeErrors.add = (error?: RuntimeError) =>
    calvoLogger.error(maskErrorText(`[JS] ${error?.message}`), { error });
  for (const error of runtimeErrors._.splice(0)) runtimeErrors.add(error);
}

/** Lets the user download the journal, through the console or with Ctrl+Alt+L. It never leaves the page otherwise. */
function enableLogDownload(): void {
  window.__sendLog__ = sendLog;
  document.addEventListener('keydown', ({ ctrlKey, altKey, code }) => {
    if (!ctrlKey || !altKey || code !== 'KeyL') return;
    sendLog().catch((error: unknown) => console.error('Отправка лога не удалась:', error));
  });
}

/** Keeps a journal of the latest requests, responses and script errors in memory. */
export function initQuillonCoreLogger({ storeLast, instances }: CoreLoggerOptions): void {
  calvoLogger.setup({ silent: false, storeLast, output: null });
  takeOverRuntimeErrors();
  for (const instance of instances) addAxiosLoggerInterceptor(instance, { logger: calvoLogger });
  enableLogDownload();
}
