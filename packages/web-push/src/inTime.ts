const PATIENCE = 60_000;

/** Rejects if `answer` takes longer than `patience` (in ms), because later changes and migrations wait for it. */
export const inTime = async <Answer>(answer: Promise<Answer>, patience = PATIENCE): Promise<Answer> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('timed out')), patience);
  });
  try {
    return await Promise.race([answer, timeout]);
  } finally {
    clearTimeout(timer);
  }
};
