/*
 * Maps theme colours to the classes of the ring and its arc. The base is rotated because an SVG
 * circle starts at three o'clock, and the arc should start at the top.
 */
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) => {
  const track = { stroke: theme.colorBackgroundSecondaryAlpha.normal.value };
  return {
    base: { display: 'inline-block', transform: 'rotate(-90deg)' },
    substrate: track,
    blank: track,
    error: { stroke: theme.colorStrokeNegative.normal.value },
    warning: { stroke: theme.colorBackgroundAccentAlternative.normal.value },
    success: { stroke: theme.colorStrokePositive.normal.value },
    circle: { strokeLinecap: 'round' },
    determinate: {},
  } satisfies StyleMap;
};
