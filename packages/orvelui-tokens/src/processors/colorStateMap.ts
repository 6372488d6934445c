import type { ColorsScheme } from '../types';

/** The colour mixed into another one to make its hover, active and focus states. */
export const colorStateMap: Record<ColorsScheme, string> = { light: '#00103D', dark: '#FFFFFF' };
