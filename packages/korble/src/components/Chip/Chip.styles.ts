/*
 * Styles the chip from theme colours: `chip` holds the normal look, and entries for shape and
 * error override parts of it by coming later. The empty state entries only supply class names, so
 * that hover, focus and press can also be forced.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/** In px. */
export const CHIP_HEIGHT = 28;

const HOVER = '&:hover, &$hover';
const FOCUS = '&:focus, &$focus';
const ACTIVE = '&:active, &$active';

export const styles = (theme: ResolvedTheme) => {
  const background = theme.colorBackgroundSecondaryAlpha;
  const stroke = theme.colorStrokeNegative;
  // Hover, focus and press have equal specificity, so press wins by coming last. `error` replaces
  // the resting background, but its state rules change only the border: a hovered error chip still
  // gets the hover background of `chip`. Its `border-box` sizing counts the 1 px border within the
  // minimum height, so the chip remains 28 px high.
  return {
    chip: {
      padding: '0 8px 0 2px',
      minHeight: CHIP_HEIGHT,
      cursor: 'pointer',
      border: 'none',
      outline: 'none',
      position: 'relative',
      display: 'inline-flex',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 16,
      overflow: 'hidden',
      verticalAlign: 'top',
      userSelect: 'none',
      background: background.normal.value,
      [HOVER]: { background: background.hover.value },
      [FOCUS]: { background: background.active.value },
      [ACTIVE]: { background: background.active.value },
    },
    hover: {},
    focus: {},
    active: {},
    avatar: { display: 'flex', height: theme.sizeAvatarXS.auto.value, padding: '2px 0' },
    text: {
      padding: '0 8px',
      maxWidth: 250,
      overflow: 'hidden',
      textOverflow: 'ellipsis',
      whiteSpace: 'nowrap',
    },
    square: { borderRadius: 0 },
    largeRoundedSquare: {
      minHeight: theme.sizeButtonMediumHeight.auto.value,
      borderRadius: theme.sizeBorderRadius.auto.value,
    },
    crossWrapper: {
      width: theme.x4.value,
      height: theme.x4.value,
      flexShrink: 0,
      '& svg': { fill: theme.colorIconSecondary.normal.value },
      '&:hover svg': { fill: theme.colorIconSecondary.active.value },
    },
    error: {
      border: `1px solid ${stroke.normal.value}`,
      boxSizing: 'border-box',
      background: theme.colorBackgroundContent.normal.value,
      [HOVER]: { borderColor: stroke.hover.value },
      [ACTIVE]: { borderColor: stroke.active.value },
    },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'Chip');
