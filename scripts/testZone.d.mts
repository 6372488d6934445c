/**
 * Gives TypeScript importers the type of the zone name.
 */
export const timezoneId: string;
