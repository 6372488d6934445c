/**
 * Fills places that need a callback, such as a promise's `catch`.
 */
export const noop = (): void => {};
