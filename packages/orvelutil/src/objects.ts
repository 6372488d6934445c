/** A copy without the given keys. */
export const deleteObjectKeys = <T extends object, K extends keyof T>(object: T, keys: readonly K[]) =>
  Object.fromEntries(Object.entries(object).filter(([key]) => !keys.includes(key as K))) as Omit<T, K>;
