/*
 * Records the outcome of the application's start in the shared page state, then reports it as a
 * metric group, followed by the traffic up to that moment. A truthy error is also dispatched to
 * the core logger.
 */
import { coreLoggerDispatchError, Tag } from 'core-logger/globalLogger';
import { perfNow } from '../platform/perfNow';
import { safely } from '../platform/safely';
import { type Metrics, system } from '../timing/system';
import { pageState } from './pageState';
import { getTotalMetrics } from './scores';

const getErrorKind = (error: unknown): string => {
  // `Object` lets null and primitives be destructured too; a thrown string has neither property
  // and yields "unk".
  const { requireType, name } = Object(error) as { requireType?: string; name?: string };
  return requireType || name || 'unk';
};

const report = (error: unknown): void => {
  const now = perfNow();
  const group = system.group('pk-app-ready', 0, true);
  if (error) {
    safely(() => coreLoggerDispatchError(error, undefined, { category: 'app-err', tag: Tag.Self }));
  }
  const metrics: Metrics = error
    ? { fail: [0, now], [`error_${getErrorKind(error)}`]: [0, now] }
    : { success: [0, now], ...getTotalMetrics(now) };
  for (const [name, [start, end]] of Object.entries(metrics)) group.add(name, start, end);
  group.stop(now);
  pageState.sendReadyTraffic?.();
};

/** Reports that the application is ready or, given an error, that it failed to start. Only the first call counts. */
export const appReady = (error?: unknown): void => {
  if (pageState.application) return;
  // Set before reporting, so that a report that throws still uses up the one call.
  pageState.application = error || true;
  safely(() => report(error));
};
