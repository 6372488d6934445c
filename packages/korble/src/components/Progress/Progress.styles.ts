/*
 * Turns the box around the picture once a second and colours the picture through the inherited
 * `fill`.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * The order matters: rules of equal weight override earlier ones, so `accent` beats `primary`, and
 * `dangerouslyStopAnimation` must follow `base` to cancel its animation.
 */
export const styles = (theme: ResolvedTheme) =>
  ({
    base: {
      fill: theme.colorTextPrimary.normal.value,
      display: 'inline-block',
      '& > svg': { display: 'block' },
      animation: 'spin 1s cubic-bezier(0.49, 0.28, 0.49, 0.67) infinite',
    },
    '@keyframes spin': { to: { transform: 'rotate(360deg) translateZ(0)' } },
    primary: { fill: theme.colorIconAccent.normal.value },
    secondary: { fill: theme.colorTextSecondary.normal.value },
    accent: { fill: theme.colorIconContrast.normal.value },
    dangerouslyStopAnimation: { animation: 'none' },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Progress');
