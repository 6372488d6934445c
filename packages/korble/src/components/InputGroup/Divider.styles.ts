/*
 * Styles the line of 1px between two grouped controls, with one background each for rest, hover
 * and focus.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

interface StateColors {
  readonly normal: { readonly value: string };
  readonly hover: { readonly value: string };
  readonly active: { readonly value: string };
}

/**
 * Focus follows hover, so it wins if both apply. `invalid` and `secondary` need all three colours,
 * since the base rule's two-class hover and focus selectors would outrank a lone background.
 */
const backgrounds = (color: StateColors) => ({
  background: color.normal.value,
  '&$hover': { background: color.hover.value },
  '&$focus': { background: color.active.value },
});

export const styles = (theme: ResolvedTheme) =>
  ({
    base: {
      display: 'inline-block',
      width: 1,
      transition: 'background-color 0.3s',
      ...backgrounds(theme.colorFieldBorderAlpha),
    },
    hover: {},
    focus: {},
    invalid: backgrounds(theme.colorBackgroundNegative),
    secondary: backgrounds(theme.colorBackgroundSecondaryAlpha),
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'InputGroupDivider');
