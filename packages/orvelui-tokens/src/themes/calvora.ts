import { calvoraDescription } from '../descriptions/calvora';
import { buildTheme } from '../processors/buildTheme';
import { getStoredVars } from '../processors/varNaming';

/** The component kit's default theme: references to the page's custom properties, with fallbacks except in `auto`. */
export const calvora = getStoredVars(buildTheme(calvoraDescription));

export type Calvora = typeof calvora;
