/**
 * Type checks that narrow unknown values, and a deep comparison built on them.
 */
export const isArray = (value: unknown): value is unknown[] => Array.isArray(value);
/**
 * Without the `typeof` test, this would throw where `FormData` isn't defined.
 */
export const isFormData = (value: unknown): value is FormData =>
  typeof FormData !== 'undefined' && value instanceof FormData;
export const isFunction = (value: unknown) => typeof value === 'function';
export const isNumber = (value: unknown): value is number => typeof value === 'number';
export const isObjectLike = (value: unknown): value is object => typeof value === 'object' && value !== null;
export const isObject = (value: unknown): value is object => isObjectLike(value) && !isArray(value);
export const isString = (value: unknown): value is string => typeof value === 'string';
export const isUndefined = (value: unknown): value is undefined => value === undefined;

/** Whether the value is a number, or text that contains only a number. */
export const isNumeric = (value: unknown) =>
  !isArray(value) && !Number.isNaN(Number.parseFloat(String(value))) && Number.isFinite(Number(value));

/** Deep equality of plain data. */
export const isEqual = (a: unknown, b: unknown): boolean => {
  // Unlike `===`, this makes NaN equal to itself and tells 0 from -0.
  if (Object.is(a, b)) {
    return true;
  }
  if (a instanceof Date && b instanceof Date) {
    return a.getTime() === b.getTime();
  }
  // Comparing prototypes keeps an empty array from being equal to an empty object.
  if (!isObjectLike(a) || !isObjectLike(b) || Object.getPrototypeOf(a) !== Object.getPrototypeOf(b)) {
    return false;
  }
  // Equal counts aren't enough: {a: undefined} and {b: undefined} have one key each and read the
  // same value, so only `key in b` tells them apart.
  const members = Object.entries(a);
  return (
    members.length === Object.keys(b).length &&
    members.every(([key, value]) => key in b && isEqual(value, Reflect.get(b, key)))
  );
};
