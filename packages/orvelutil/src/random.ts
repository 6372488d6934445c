const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** A whole number from `min` to `max`, both included. */
export const getRandomInt = (min: number, max: number) => min + Math.floor(Math.random() * (max - min + 1));

/** For names that should be unique. Not suitable for secrets. */
export const getRandomString = (length = 6) =>
  Array.from({ length }, () => ALPHABET[getRandomInt(0, ALPHABET.length - 1)]).join('');
