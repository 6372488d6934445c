/** Milliseconds since the page was opened; without a page clock, since 1970. */
export const now = (): number => globalThis.performance?.now?.() ?? Date.now();

/** Pads to two digits; with a minimum above 1, to three. */
export const zeroPad = (value: number, min = 1): string => {
  const text = value < 10 ? `0${value}` : `${value}`;
  return min > 1 && value < 100 ? `0${text}` : text;
};

/** "minutes:seconds.milliseconds", each wrapped: an hour reads as "00:00.000". */
export const timeFormat = (ts: number): string => {
  const minutes = Math.trunc(ts / 60_000) % 60;
  const seconds = Math.trunc(ts / 1000) % 60;
  return `${zeroPad(minutes)}:${zeroPad(seconds)}.${zeroPad(Math.trunc(ts) % 1000, 2)}`;
};
