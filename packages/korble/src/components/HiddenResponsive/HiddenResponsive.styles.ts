/*
 * Hides the element per viewport kind, with `hiddenDesktop` deciding which kind applies.
 */
import { createViewportStyles } from '../assets/viewportStylesHelper';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

const hidden = { display: 'none' };

/**
 * The hiding selectors each combine two classes, so they outweigh the single-class `base` and
 * `block`. `hiddenDesktop` is empty and serves only as the target of `$hiddenDesktop`.
 */
export const styles = (theme: ResolvedTheme) =>
  ({
    // Not "inline-block", whose line could be taller than a block element inside it.
    base: { display: 'inline' },
    block: { display: 'block' },
    hiddenDesktop: {},
    ...createViewportStyles(
      { touch: { '&:not($hiddenDesktop)': hidden }, desktopS: { '&$hiddenDesktop': hidden } },
      theme,
    ),
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'HiddenResponsive');
