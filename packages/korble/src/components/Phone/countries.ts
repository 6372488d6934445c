export interface Country {
  /** Unique in the list; also the file name of the flag. */
  value: string;
  name: string;
  /** The dialling code, with or without "+". */
  code: string;
  /** The URL of the flag, if it isn't the default one. */
  icon?: string;
}

export const getStrWithoutPlus = (text: string): string => text.replace(/^\+/, '');

export const getDigits = (text: string): string => text.replace(/\D+/g, '');

/** Returns the countries whose code the number starts with, in the list's order, but the preferred one first. */
export function findCountryByPhone(
  digits: string,
  countries: readonly Country[],
  preferred?: Country,
): Country[] {
  const found = countries.filter(({ code }) => digits.startsWith(getStrWithoutPlus(code)));
  const isPreferred = ({ value }: Country) => value === preferred?.value;
  return [...found.filter(isPreferred), ...found.filter((country) => !isPreferred(country))];
}

/** Replaces the code of a number when the country changes. A number without the old code stays the same. */
export function replaceCode(digits: string, from: Country, to: Country): string {
  const newCode = getStrWithoutPlus(to.code);
  const oldCode = getStrWithoutPlus(from.code);
  if (!digits) return newCode;
  return digits.startsWith(oldCode) ? newCode + digits.slice(oldCode.length) : digits;
}

/** Returns the position after the first `count` digits of a number, but never one before its "+". */
export function getIndexAfterDigits(text: string, count: number): number {
  let index = text.startsWith('+') ? 1 : 0;
  for (let left = count; left > 0 && index < text.length; index++) {
    if (/\d/.test(text.charAt(index))) left--;
  }
  return index;
}
