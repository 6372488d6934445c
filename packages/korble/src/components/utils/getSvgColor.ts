import type { IconTree } from '../Icon/iconTree';

/** The colour that an icon brings along in `viewportFill`, put through a colour-state function when given. */
export function getSvgColor(icon: IconTree, toState?: (color: string) => string): string | undefined {
  const color = icon.attrs.viewportFill;
  if (!color) return undefined;
  return toState?.(color) || color;
}
