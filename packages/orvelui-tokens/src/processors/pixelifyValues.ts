import type { Theme } from '../types';

const isUnitless = (key: string) => /^(?:breakpoints$|fontweight)/i.test(key);

const toLength = <T>(value: T) => (Number.isInteger(value) ? `${value}px` : value);

/** Converts the plain value of the member `key` to CSS: whole numbers become px lengths, unless `key` is unitless. */
export const pixelifyValue = <T>(key: string, value: T) => (isUnitless(key) ? value : toLength(value));

const pixelify = (value: unknown): unknown => {
  if (Array.isArray(value)) {
    return value.map(pixelify);
  }
  return typeof value === 'object' && value !== null ? pixelifyMembers(value) : toLength(value);
};

const pixelifyMembers = (record: object) => {
  const result: Record<string, unknown> = {};
  for (const [key, value] of Object.entries(record)) {
    result[key] = isUnitless(key) ? value : pixelify(value);
  }
  return result;
};

/** Writes whole numbers as px lengths, except font weights and breakpoints. */
export const pixelifyValues = (theme: Theme): Theme =>
  Object.assign(pixelifyMembers(theme), { themeType: 'pixelify' as const });
