/*
 * Makes the wrapper around the dropdown a flex container.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';

export const styles = { activePeriod: { display: 'flex' } } satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'DatePickerable');
