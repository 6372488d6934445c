/*
 * Lays out the controls and dividers in one row of full width.
 */
import { createUseStyles } from '../theming/createUseStyles';

export const styles = {
  base: { display: 'flex', justifyContent: 'space-between', width: '100%' },
} as const;

export const useStyles = createUseStyles(styles, 'InputGroup');
