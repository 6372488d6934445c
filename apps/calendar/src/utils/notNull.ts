/**
 * Type guard, for example for `filter`. Undefined, 0 and empty strings pass.
 */
export const notNull = <T>(value: T | null): value is T => value !== null;
