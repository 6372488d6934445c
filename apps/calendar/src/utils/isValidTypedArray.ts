/** Whether an untrusted value is an array whose items all pass the check. */
export const isValidTypedArray = <T>(value: unknown, isItem: (item: unknown) => item is T): value is T[] =>
  Array.isArray(value) && value.every(isItem);
