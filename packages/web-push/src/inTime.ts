const PATIENCE = 60_000;

/** An answer of a server or the browser, or a failure after a minute: changes and migrations wait for each other. */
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
