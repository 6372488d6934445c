/*
 * Strips a button down to its icon and enlarges the area that reacts to taps.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * `position: relative` anchors the `::after` layer, which reaches 4 beyond each edge: an icon 16
 * wide can be tapped across 24.
 */
export const styles = (theme: ResolvedTheme) =>
  ({
    cross: {
      position: 'relative',
      padding: 0,
      border: 'none',
      background: 'none',
      cursor: 'pointer',
      '& svg': { display: 'block', fill: theme.colorIconPrimary.normal.value },
      // Makes the tap area larger than the icon.
      '&::after': { content: '""', position: 'absolute', inset: -4 },
    },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'CrossButton');
