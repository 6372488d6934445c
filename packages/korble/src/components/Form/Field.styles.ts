/*
 * Spaces the parts of a form field. `compact` is an empty marker class.
 */
import { createUseStyles } from '../theming/createUseStyles';

export const styles = {
  field: { flexGrow: 1, maxWidth: '100%' },
  compact: {},
  label: { marginBottom: 2 },
  error: { marginTop: 4 },
};

export const useStyles = createUseStyles(styles, 'FormField');
