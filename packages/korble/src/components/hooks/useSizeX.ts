import { isCSSvarsSupported } from '../helpers/supportCssVars';
import { useTheme } from '../theming/contexts';

/** Converts x-units (multiples of the theme's `x1`) to a CSS length; null if `size` isn't a number. */
export function useSizeX(size: unknown): string | null {
  const { x1 } = useTheme();
  if (typeof size !== 'number') return null;
  return `calc(${isCSSvarsSupported() ? x1.value : '4px'} * ${size})`;
}
