/** Returns the milliseconds since the page was opened, or since 1970 if `performance` isn't available. */
export const now = (): number => globalThis.performance?.now?.() ?? Date.now();

/** Pads to two digits, or to three if `min` is above 1. */
export const zeroPad = (value: number, min = 1): string => {
  const text = value < 10 ? `0${value}` : `${value}`;
  return min > 1 && value < 100 ? `0${text}` : text;
};

/** Formats a time as "minutes:seconds.milliseconds". Full hours are dropped, so one hour is "00:00.000". */
export const timeFormat = (ts: number): string => {
  const minutes = Math.trunc(ts / 60_000) % 60;
  const seconds = Math.trunc(ts / 1000) % 60;
  return `${zeroPad(minutes)}:${zeroPad(seconds)}.${zeroPad(Math.trunc(ts) % 1000, 2)}`;
};
