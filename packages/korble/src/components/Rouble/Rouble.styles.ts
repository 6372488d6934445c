/*
 * Declares the embedded font and applies it to the sign at 0.8 of the surrounding size.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import { roubleFont } from './roubleFont';

/**
 * Shared by the declaration and the rule, which must name the same family.
 */
const fontFamily = "'dravo-rouble'";

export const styles = {
  '@font-face': {
    fontFamily,
    fontWeight: 'normal',
    fontStyle: 'normal',
    src: `url(${roubleFont}) format("woff")`,
  },
  rouble: { fontFamily, fontSize: '0.8em' },
} satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Rouble');
