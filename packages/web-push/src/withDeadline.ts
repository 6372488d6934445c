const DEFAULT_TIMEOUT = 60_000;

/** Rejects if `promise` takes longer than `timeoutMs`, because later changes and migrations wait for it. */
export const withDeadline = async <Result>(
  promise: Promise<Result>,
  timeoutMs = DEFAULT_TIMEOUT,
): Promise<Result> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('timed out')), timeoutMs);
  });
  try {
    return await Promise.race([promise, timeout]);
  } finally {
    clearTimeout(timer);
  }
};
