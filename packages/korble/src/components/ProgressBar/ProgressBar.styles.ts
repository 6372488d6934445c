/*
 * Gives the track and its filled part one shared shape; the fill's inline width overrides the
 * 100%.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';

export const styles = {
  statusLine: { height: 4, margin: 0, borderRadius: 1000, border: 'none', width: '100%' },
} satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'ProgressBar');
