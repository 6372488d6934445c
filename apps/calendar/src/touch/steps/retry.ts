const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 30_000;

/** Waits for a time in ms, or until the phone is back online. */
const pauseFor = (time: number): Promise<void> =>
  new Promise((resolve) => {
    const finish = () => {
      clearTimeout(timer);
      window.removeEventListener('online', finish);
      resolve();
    };
    const timer = setTimeout(finish, time);
    window.addEventListener('online', finish);
  });

/** Repeats the attempt until it succeeds, with growing pauses, because phones often go offline for a moment. */
export async function retry<T>(attempt: () => Promise<T>): Promise<T> {
  for (let pause = FIRST_PAUSE; ; pause = Math.min(2 * pause, LONGEST_PAUSE)) {
    try {
      return await attempt();
    } catch {
      await pauseFor(pause);
    }
  }
}
