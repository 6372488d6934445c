/**
 * Throttles an async operation, so that its runs start at least `wait` ms apart. A call that comes too early schedules
 * the next run. Calls that are made while a run is scheduled or in progress share its outcome.
 */
export function asyncThrottle(operation: () => Promise<void>, wait: number): () => Promise<void> {
  let pending: Promise<void> | null = null;
  let lastStart = Number.NEGATIVE_INFINITY;

  const run = async () => {
    const delay = lastStart + wait - performance.now();
    if (delay > 0) await new Promise((resolve) => setTimeout(resolve, delay));
    lastStart = performance.now();
    await operation();
  };

  return () => {
    pending ??= run().finally(() => {
      pending = null;
    });
    return pending;
  };
}
