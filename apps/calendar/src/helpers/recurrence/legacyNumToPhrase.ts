/*
 * Turns an integer from 1 to 999 into Russian words by splitting it into decimal digits and
 * looking each one up in a table. The tables are keyed by form, then by digit group, and a digit's
 * word sits at the index one below it. In a compound the last word takes the requested gender and
 * the words before it are cardinals.
 */
import type { Gender } from './words';

/** Each list holds the words for the digits 1 to 9. */
interface NumberWords {
  units: readonly string[];
  tens: readonly string[];
  /**
   * Indexed by the units digit: 15 takes the word at index 4.
   */
  teens: readonly string[];
  hundreds: readonly string[];
}

/**
 * Splits at single spaces, so a double space in a list would add an empty word and shift the
 * digits after it.
 */
const words = (text: string) => text.split(' ');

/** "m" and "f" contain ordinals, "s" the cardinals that come first in a compound ordinal. */
const forms: Readonly<Record<Gender, NumberWords>> = {
  m: {
    units: words('первый второй третий четвертый пятый шестой седьмой восьмой девятый'),
    tens: words(
      'десятый двадцатый тридцатый сороковой пятидесятый шестидесятый семидесятый восьмидесятый девяностый',
    ),
    teens: words(
      'одиннадцатый двенадцатый тринадцатый четырнадцатый пятнадцатый шестнадцатый семнадцатый восемнадцатый девятнадцатый',
    ),
    hundreds: words(
      'сотый двухсотый трёхсотый четырёхсотый пятисотый шестисотый семисотый восьмисотый девятисотый',
    ),
  },
  f: {
    units: words('первую вторую третью четвертую пятую шестую седьмую восьмую девятую'),
    tens: words(
      'десятую двадцатую тридцатую сороковую пятидесятую шестидесятую семидесятую восьмидесятую девяностую',
    ),
    teens: words(
      'одиннадцатую двенадцатую тринадцатую четырнадцатую пятнадцатую шестнадцатую семнадцатую восемнадцатую девятнадцатую',
    ),
    hundreds: words(
      'сотую двухсотую трёхсотую четырёхсотую пятисотую шестисотую семисотую восьмисотую девятисотую',
    ),
  },
  s: {
    units: words('один два три четыре пять шесть семь восемь девять'),
    tens: words('десять двадцать тридцать сорок пятьдесят шестьдесят семьдесят восемьдесят девяносто'),
    teens: words(
      'одиннадцать двенадцать тринадцать четырнадцать пятнадцать шестнадцать семнадцать восемнадцать девятнадцать',
    ),
    hundreds: words('сто двести триста четыреста пятьсот шестьсот семьсот восемьсот девятьсот'),
  },
};

/** Spells out an ordinal: "сто двадцать первый". Anything but an integer from 1 to 999 stays in digits. */
export function legacyNumToPhrase(num: number, gender: 'm' | 'f' = 'm'): string {
  // Zero, negative numbers, fractions and NaN leave here too, so each digit below is an integer
  // from 0 to 9.
  if (!Number.isInteger(num) || num < 1 || num > 999) {
    return String(num);
  }
  const hundreds = Math.floor(num / 100);
  const tens = Math.floor(num / 10) % 10;
  const units = num % 10;
  // Only the last word is an ordinal.
  const word = (group: keyof NumberWords, digit: number, isLast: boolean) =>
    digit > 0 ? forms[isLast ? gender : 's'][group][digit - 1] : undefined;

  // For 115 the rest is 1 + 5, not 0, so the hundreds give the cardinal "сто" and one teens word
  // covers both other digits. 110 has no units and takes "десятый" from the tens. A zero digit
  // gives undefined, which the filter drops: 305 becomes "триста пятый".
  return [
    word('hundreds', hundreds, tens + units === 0),
    ...(tens === 1 && units > 0
      ? [word('teens', units, true)]
      : [word('tens', tens, units === 0), word('units', units, true)]),
  ]
    .filter(Boolean)
    .join(' ');
}
