import type { StyleBlock } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/** Lies within the element: what stands around a control may cut off the rest. */
export const focusOutline = (theme: ResolvedTheme): StyleBlock => ({
  outline: `2px solid ${theme.colorStrokeAccent.normal.value}`,
  outlineOffset: -2,
  borderRadius: theme.sizeBorderRadius.auto.value,
});
