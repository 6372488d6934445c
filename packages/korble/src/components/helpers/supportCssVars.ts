/**
 * Detects browser features; without `CSS.supports` the answer is false, not an exception.
 */
export const isCSSvarsSupported = (): boolean =>
  typeof CSS !== 'undefined' &&
  typeof CSS.supports === 'function' &&
  CSS.supports('color', 'var(--fake-var)');

export const isEdge15 = (): boolean => navigator.userAgent.includes('Edge/15');
