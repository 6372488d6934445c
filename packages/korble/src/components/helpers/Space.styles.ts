/*
 * Defines the size of a gap: a width when it stands in a line, a height when it is vertical. Touch
 * styles turn a gap without `inline` into a block.
 */
import { createViewportStyles } from '../assets/viewportStylesHelper';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * A vertical large gap matches both 16 and 20 here; the selector with more classes wins, so it
 * gets 20.
 */
const touchStyles = {
  height: 12,
  '&:not($inline)': { display: 'block', width: '100%' },
  '&$tiny': { height: 4 },
  '&$small': { height: 8 },
  '&$large': { height: 16 },
  '&$huge': { height: 20 },
  '&$vertical$large': { height: 20 },
  '&$vertical$huge': { height: 24 },
};

/**
 * The touch styles are spread last, because the later of two equally specific rules wins. `inline`
 * declares nothing, but `$inline` refers to it.
 */
export const styles = (theme: ResolvedTheme) =>
  ({
    space: { display: 'inline-block', width: 12 },
    inline: {},
    tiny: { width: 2 },
    small: { width: 4 },
    large: { width: 16 },
    huge: { width: 20 },
    vertical: {
      display: 'block',
      width: '100%',
      height: 20,
      '&$tiny': { height: 8 },
      '&$small': { height: 12 },
      '&$large': { height: 30 },
      '&$huge': { height: 40 },
    },
    ...createViewportStyles({ touch: touchStyles }, theme),
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Space');
