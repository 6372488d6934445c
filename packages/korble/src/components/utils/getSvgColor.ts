import type { IconTree } from '../Icon/iconTree';

/** Returns the icon's own colour (`viewportFill`), passed through a colour-state function if there is one. */
export function getSvgColor(icon: IconTree, getStateColor?: (color: string) => string): string | undefined {
  const color = icon.attrs.viewportFill;
  if (!color) return undefined;
  return getStateColor?.(color) || color;
}
