import type { RefObject } from 'react';

/** Tells an object ref from a callback ref. */
export const isMutableRefObject = (value: unknown): value is RefObject<unknown> =>
  typeof value === 'object' && value !== null && Object.hasOwn(value, 'current');
