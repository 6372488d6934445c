/*
 * Lays out a form row as a flex line with its free space between the fields.
 */
import { createUseStyles } from '../theming/createUseStyles';

/**
 * `compact` declares nothing, but `FormRow` looks the class up by this name.
 */
export const styles = {
  formRow: { display: 'flex', alignItems: 'center', justifyContent: 'space-between' },
  compact: {},
} as const;

export const useStyles = createUseStyles(styles, 'FormRow');
