/** Whether a value from outside is a list of which every item passes the check. */
export const isValidTypedArray = <T>(value: unknown, isItem: (item: unknown) => item is T): value is T[] =>
  Array.isArray(value) && value.every(isItem);
