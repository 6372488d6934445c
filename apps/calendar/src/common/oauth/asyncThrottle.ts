/**
 * Joins calls into shared runs whose starts lie at least `wait` ms apart. A call that comes too early gets the
 * outcome of the next run; calls while a run is awaited or running get the outcome of that one.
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
