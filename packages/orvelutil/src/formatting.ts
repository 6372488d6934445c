/**
 * Turns numbers into display text; `formatDuration` pads seconds here, and also minutes once hours
 * are written.
 */
export const leadingZero = (value: number) => (value < 10 ? `0${value}` : String(value));

/** 3725 → "1:02:05", 65 → "1:05"; `forceHours` writes the hours of short durations as well. */
export const formatDuration = (seconds?: number | null, forceHours = false) => {
  const total = Math.abs(seconds || 0);
  const hours = Math.floor(total / 3600);
  const minutes = Math.floor(total / 60) % 60;
  const rest = leadingZero(total % 60);
  return hours > 0 || forceHours ? `${hours}:${leadingZero(minutes)}:${rest}` : `${minutes}:${rest}`;
};

/** 1234567.5 → "1 234 567,5". */
export const formatNumber = (value: number, separator = ' ', decimalSeparator = ',') => {
  const [integer = '', ...fraction] = String(value).split('.');
  // `\B` keeps a separator from following a minus sign, so -123 stays "-123". The replacement is a
  // function so that a `$` in `separator` is taken literally.
  return [integer.replace(/\B(?=(\d{3})+$)/g, () => separator), ...fraction].join(decimalSeparator);
};
