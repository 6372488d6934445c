const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 16_000;

/** Waits for a time in ms, or until the phone is back online. */
const pauseFor = (time: number) =>
  new Promise((resolve) => {
    setTimeout(resolve, time);
    window.addEventListener('online', resolve, { once: true });
  });

/**
 * Phones are offline for a moment again and again: the code of a page is asked for until it comes. Who imports it cannot
 * do that, since the loader of the built client remembers a failure and never asks for the same script twice.
 */
export function retryScripts(): void {
  const loader = window.System;
  if (!loader) return;
  const { instantiate } = loader;
  loader.instantiate = async (...request) => {
    for (let pause = FIRST_PAUSE; ; pause = Math.min(2 * pause, LONGEST_PAUSE)) {
      try {
        return await instantiate.apply(loader, request);
      } catch {
        await pauseFor(pause);
      }
    }
  };
}
