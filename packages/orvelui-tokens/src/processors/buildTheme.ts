import type { ThemeDescription, ThemeOf } from '../types';
import { getExpandedThemeColors } from './colors';
import { processCustomMedia } from './customMedia';

/** Creates a theme from its description: adds states to the colours, and media queries for the breakpoints. */
export const buildTheme = <D extends ThemeDescription>(description: D): ThemeOf<D> => {
  // Loops copy records of this size several times faster than spreading them does.
  const theme: Record<string, unknown> = {};
  for (const key in description) {
    if (key !== 'colors' && key !== 'colorsScheme') {
      theme[key] = description[key];
    }
  }
  const colors = getExpandedThemeColors(description);
  for (const key in colors) {
    theme[key] = colors[key];
  }
  return Object.assign(theme, processCustomMedia(description), {
    themeType: 'root',
  }) as unknown as ThemeOf<D>;
};
