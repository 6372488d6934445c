/*
 * Starts a timer that dispatches a message with details about the page to the core logger if the
 * application's outcome is still unset when it fires. Whether the page has been hidden is also
 * checked only then.
 */
import { coreLoggerDispatchError, Tag } from 'core-logger/globalLogger';
import { connection, pageDocument } from '../platform/page';
import { perfNow } from '../platform/perfNow';
import { safely } from '../platform/safely';
import { firstHidden } from '../platform/visibility';
import { pageState } from './pageState';

const loadTime = Date.now();

/** Reports if `appReady` hasn't been called after `timeout` ms, unless the page has been hidden. 0 disables this. */
export const watchReadyTimeout = (timeout: number): void => {
  // Needs its own check, since a timer of 0 ms would fire almost at once.
  if (timeout === 0) return;
  setTimeout(() => {
    const now = perfNow();
    if (pageState.application || now >= firstHidden()) return;
    // `loadTime` is the time elapsed since this module was loaded, not a timestamp.
    const detail = {
      loadTime: Date.now() - loadTime,
      timeout,
      effectiveType: connection?.effectiveType || '<<unk>>',
      hidden: pageDocument.hidden,
      visState: pageDocument.visibilityState,
      now,
    };
    const rule = { category: 'app-timeout', tag: Tag.Ignore };
    safely(() => coreLoggerDispatchError(`AppTimeout: ${timeout}`, detail, rule));
  }, timeout);
};
