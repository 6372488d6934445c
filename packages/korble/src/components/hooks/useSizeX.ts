import { isCSSvarsSupported } from '../helpers/supportCssVars';
import { useTheme } from '../theming/contexts';

/** A size in x-units as a CSS length; nothing when it is not a number. */
export function useSizeX(size: unknown): string | null {
  const { x1 } = useTheme();
  if (typeof size !== 'number') return null;
  return `calc(${isCSSvarsSupported() ? x1.value : '4px'} * ${size})`;
}
