import type { IconTree } from '../Icon/iconTree';

/** Returns a copy of an icon with other attributes on its root element, usually a `fill` to colour it. */
export const fillIcon = (icon: IconTree, attrs: Readonly<Record<string, string>>): IconTree => ({
  ...icon,
  attrs: { ...icon.attrs, ...attrs, 'ie-style': attrs.fill ? `fill: ${attrs.fill};` : '' },
});
