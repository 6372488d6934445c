import { pagePerformance } from './page';

/** The keeper's clock: milliseconds since the navigation started. */
export const perfNow = (): number => pagePerformance?.now?.() ?? Date.now();
