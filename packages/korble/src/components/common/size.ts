/** The names of the size flags, small to large. */
export const sizes = ['tiny', 'small', 'large', 'huge'] as const;
