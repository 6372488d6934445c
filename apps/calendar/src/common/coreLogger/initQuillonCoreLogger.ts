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

/** From now on the page's error logger writes straight into the journal. */
function takeOverRuntimeErrors(): void {
  const { runtimeErrors } = window;
  if (!runtimeErrors) return;
  // A promise can be rejected without any error.
  runtimeErrors.add = (error?: RuntimeError) =>
    calvoLogger.error(maskErrorText(`[JS] ${error?.message}`), { error });
  for (const error of runtimeErrors._.splice(0)) runtimeErrors.add(error);
}

/** The journal leaves the page only when somebody asks for it, by the console or by Ctrl+Alt+L. */
function offerLog(): void {
  window.__sendLog__ = sendLog;
  document.addEventListener('keydown', ({ ctrlKey, altKey, code }) => {
    if (!ctrlKey || !altKey || code !== 'KeyL') return;
    sendLog().catch((error: unknown) => console.error('Отправка лога не удалась:', error));
  });
}

/** Keeps a journal of the latest requests, answers and script errors in memory. */
export function initQuillonCoreLogger({ storeLast, instances }: CoreLoggerOptions): void {
  calvoLogger.setup({ silent: false, storeLast, output: null });
  takeOverRuntimeErrors();
  for (const instance of instances) addAxiosLoggerInterceptor(instance, { logger: calvoLogger });
  offerLog();
}
