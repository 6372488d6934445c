const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** The device's UTC offset in the format of the push settings server: "GMT+0300", "GMT-0330", "GMT-0000". */
export const clientTimeZone = (): string => {
  // Minutes by which UTC is ahead.
  const offset = new Date().getTimezoneOffset();
  const distance = Math.abs(offset);
  return `GMT${offset < 0 ? '+' : '-'}${twoDigits(Math.floor(distance / 60))}${twoDigits(distance % 60)}`;
};
