/*
 * Holds the styles that the picker's frame, head and weeks share through one hook. The empty rules
 * `text` and `small` only exist as class names: other rules refer to them as `$text` and `$small`.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * The body takes this back with negative margins, so that the table reaches the edges of the
 * picker.
 */
const PADDING = 8;

/**
 * Spread first into each button rule, so that later entries such as the padding of `day` replace
 * these.
 */
const bareButton = {
  margin: 0,
  padding: 0,
  border: 'none',
  background: 'none',
  cursor: 'pointer',
} as const;

/**
 * `selected` has to stay after `day`: its selector for enabled days is exactly as specific as the
 * hover rule, so the order decides which background wins. The head buttons are 16 px wide plus 12
 * px on each side, which makes 40 px. In a width of 58 px they are 26 px apart, so the enlarged
 * areas don't overlap.
 */
export const styles = (theme: ResolvedTheme) => {
  const disabled = { opacity: theme.opacityDisable.value, cursor: 'default' };
  const shade = theme.colorTransparent.hover.value;
  return {
    datePicker: { padding: PADDING },

    head: { display: 'flex', alignItems: 'center', justifyContent: 'space-between' },
    headMonth: { textTransform: 'capitalize' },
    headControls: { display: 'flex', justifyContent: 'space-between', flexShrink: 0, width: 58, height: 16 },
    headButton: {
      ...bareButton,
      position: 'relative',
      width: 16,
      height: 16,
      '& svg': { display: 'block', fill: theme.colorIconPrimary.normal.value },
      // Makes the tap target larger than the icon.
      '&::after': { content: '""', position: 'absolute', inset: -12 },
      '&:disabled': disabled,
    },

    body: {
      margin: `16px -${PADDING}px -${PADDING}px`,
      '& table': { borderCollapse: 'collapse', borderSpacing: 0 },
      '& td': { padding: 0 },
      '& th': {
        height: 38,
        padding: '0 4px',
        textAlign: 'center',
        cursor: 'default',
        textTransform: 'capitalize',
      },
      '&$small': { marginTop: 12 },
      '&$small th': { height: 28 },
    },

    /** A square that grows with large text. */
    day: {
      ...bareButton,
      display: 'block',
      width: '100%',
      minWidth: 38,
      minHeight: 38,
      padding: '0 4px',
      borderRadius: 8,
      '&:not(:disabled):hover, &:not(:disabled):focus, &:not(:disabled):active': { background: shade },
      '&$small': { minWidth: 28, minHeight: 28 },
      '&:disabled': disabled,
    },
    primary: { '&:not(:disabled) $text > *': { fontWeight: 500 } },
    selected: {
      '&$day, &$day:not(:disabled)': { background: theme.colorBackgroundAccent.normal.value },
      '&:not(:disabled) $text > *': { fontWeight: 500 },
    },
    text: {},
    small: {},
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'DatePicker');
