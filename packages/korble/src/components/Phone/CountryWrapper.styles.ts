/*
 * Lays out one country for both places where the phone field shows it: in the control, where a
 * name is cut with an ellipsis at 115 px, and in the menu, where 20 px of left padding leave room
 * for the absolutely positioned tick.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) =>
  ({
    country: {
      position: 'relative',
      display: 'inline-block',
      verticalAlign: 'top',
      whiteSpace: 'nowrap',
    },
    listed: { paddingLeft: 20 },
    selected: { width: 115, overflow: 'hidden', textOverflow: 'ellipsis' },
    arrow: {
      position: 'absolute',
      left: 0,
      top: 0,
      height: '100%',
      display: 'flex',
      alignItems: 'center',
      '& svg': { fill: theme.colorIconPrimary.normal.value },
    },
    flag: { width: theme.sizeIconUI.auto.value, height: 11, verticalAlign: 'baseline' },
    text: { marginLeft: 10 },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'PhoneCountry');
