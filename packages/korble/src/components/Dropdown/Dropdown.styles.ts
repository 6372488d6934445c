/*
 * Styles the dropdown and its clickable area as inline blocks; `textMixin` goes on both in text
 * mode, making them blocks with a text cursor.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';

export const styles = {
  dropdown: { position: 'relative', display: 'inline-block' },
  underlay: { cursor: 'pointer', display: 'inline-block' },
  textMixin: { display: 'block', cursor: 'text' },
  overlayContent: { padding: '16px 20px 20px' },
} satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Dropdown');
