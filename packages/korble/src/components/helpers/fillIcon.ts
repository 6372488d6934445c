import type { IconTree } from '../Icon/iconTree';

/** A copy of an icon with root attributes of its own, usually a `fill`: the way to colour a picture. */
export const fillIcon = (icon: IconTree, attrs: Readonly<Record<string, string>>): IconTree => ({
  ...icon,
  attrs: { ...icon.attrs, ...attrs, 'ie-style': attrs.fill ? `fill: ${attrs.fill};` : '' },
});
