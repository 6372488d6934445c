/*
 * Lays out the switch from a few measures: a root of fixed size, an invisible checkbox, a track
 * that fills the root and a round knob on top. `getSizeStyles` derives the knob's diameter and
 * both its end positions, once for `base` and once for `compact`. Classes on the root then change
 * the track's colour and move the knob.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleBlock, StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

interface Measures {
  width: number;
  height: number;
  /** Distance between the knob and the track's edge. */
  gap: number;
  /**
   * A CSS time, since it goes straight into `transition`.
   */
  duration: string;
}

/**
 * The knob rests at `gap` when off and at width - diameter - gap when on. With 64, 32 and 3 its
 * diameter is 26 and it moves from 3 to 35. The `$` names refer to rules of the style map that
 * includes this block, so `track`, `knob` and `checked` must exist there.
 */
function getSizeStyles(
  { width, height, gap, duration }: Measures,
  { animationEasingDefault }: ResolvedTheme,
): StyleBlock {
  const diameter = height - 2 * gap;
  const transition = `all ${duration} ${animationEasingDefault.value}`;
  return {
    width,
    height,
    '& $track': { transition },
    '& $knob': { top: gap, left: gap, width: diameter, height: diameter, transition },
    '&$checked $knob': { left: width - diameter - gap },
  };
}

/**
 * A compact switch has both size classes, so `compact` must follow `base` to win. The checkbox
 * lets the pointer through but can still take the focus, and its outline is drawn on the track,
 * which therefore has to be its next sibling.
 */
export const styles = (theme: ResolvedTheme) =>
  ({
    base: {
      position: 'relative',
      flexShrink: 0,
      cursor: 'pointer',
      userSelect: 'none',
      WebkitTapHighlightColor: 'transparent',
      ...getSizeStyles({ width: 64, height: 32, gap: 3, duration: theme.animationDurationM.value }, theme),
    },
    compact: getSizeStyles(
      { width: 32, height: 20, gap: 2, duration: theme.animationDurationS.value },
      theme,
    ),
    disabled: { opacity: theme.opacityDisable.value, cursor: 'default' },
    input: {
      position: 'absolute',
      width: '100%',
      height: '100%',
      margin: 0,
      opacity: 0,
      pointerEvents: 'none',
      '&:focus-visible + $track': {
        outline: `2px solid ${theme.colorStrokeAccent.normal.value}`,
        outlineOffset: 1,
      },
    },
    track: { height: '100%', borderRadius: 15, background: theme.colorIconSecondary.normal.value },
    knob: {
      position: 'absolute',
      borderRadius: '50%',
      background: theme.colorIconContrast.normal.value,
    },
    checked: { '& $track': { background: theme.colorBackgroundAccent.normal.value } },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Switch');
