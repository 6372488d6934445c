/*
 * Draws two dots on the same spot: one throbs slightly while the other grows and fades like a
 * ripple.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * A dot takes a quarter of the box and the ripple scales it by 4, so in a 32px box it grows from
 * 8px to the full 32px. `before` is absolute, otherwise the dots would stand side by side. `fixed`
 * must come after both to cancel their animations.
 */
export const styles = (theme: ResolvedTheme) =>
  ({
    base: { display: 'flex', alignItems: 'center', justifyContent: 'center', position: 'relative' },
    animationUnit: {
      width: '25%',
      height: '25%',
      borderRadius: '50%',
      background: theme.colorBackgroundAccent.normal.value,
      willChange: 'transform, opacity',
    },
    before: { position: 'absolute', animation: 'pulse-dot-1 1s infinite' },
    after: { animation: 'pulse-dot-2 1s infinite' },
    secondary: { background: theme.colorAccentSecondary.normal.value },
    fixed: { animation: 'none' },
    '@keyframes pulse-dot-1': {
      '0%': { transform: 'scale(1)' },
      '50%': { transform: 'scale(1.1)' },
      '100%': { transform: 'scale(1)' },
    },
    '@keyframes pulse-dot-2': {
      '0%': { transform: 'scale(1)', opacity: 1 },
      '100%': { transform: 'scale(4)', opacity: 0 },
    },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Pulsar');
