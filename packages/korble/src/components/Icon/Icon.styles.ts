/*
 * Turns an icon over with a 0.3 second animation.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';

const transition = 'transform 0.3s';

/**
 * Both states are rotations, so the angle runs from 0 to -180 degrees, counterclockwise, and back.
 */
export const styles = {
  base: { transform: 'rotate(0deg)', transition },
  upsidedown: { transform: 'rotate(-180deg)', transition },
} satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Icon');
