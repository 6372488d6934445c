import { ZIndexLayers } from '../common/ZIndexLayers';
import type { StyleBlock } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/** The space that a control leaves for its arrow. */
export const arrowRoom = (theme: ResolvedTheme): string =>
  `calc(${theme.sizeSelectIconPadding.auto.value} * 2 + ${theme.sizeIconUI.auto.value} - 1px)`;

/** Styles of the element that contains the arrow, at the right edge of its control. */
export const arrowStyles = (theme: ResolvedTheme): StyleBlock => ({
  position: 'absolute',
  zIndex: ZIndexLayers.BASE,
  top: 0,
  bottom: 0,
  right: theme.sizeSelectIconPadding.auto.value,
  display: 'flex',
  alignItems: 'center',
  '& svg': { fill: theme.colorIconPrimary.normal.value },
});
