import type { StyleBlock } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/** Drawn inside the element, because an ancestor that hides its overflow could cut off an outer outline. */
export const focusOutline = (theme: ResolvedTheme): StyleBlock => ({
  outline: `2px solid ${theme.colorStrokeAccent.normal.value}`,
  outlineOffset: -2,
  borderRadius: theme.sizeBorderRadius.auto.value,
});
