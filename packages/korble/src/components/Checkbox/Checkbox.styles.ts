/*
 * Styles a checkbox whose native input is invisible and whose visible box is an element next to
 * it. The box entries are stacked on that one element, from the plain look through disabled and
 * ticked to read-only. The input stays focusable, and its keyboard focus is drawn as an outline on
 * the box.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleBlock, StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

const HOVER = '&:hover, &$hover';

/** Styles the tick both with and without hover. */
const tick = (style: StyleBlock): StyleBlock => ({ '& svg': style, '&:hover svg, &$hover svg': style });

/** The order of the box rules matters: a later one overrides an earlier one. */
export const styles = (theme: ResolvedTheme) => {
  const size = theme.sizeCheckbox.auto.value;
  const border = theme.colorIconSecondary;
  const inertBackground = theme.colorBackgroundSecondaryAlpha.normal.value;
  const tickColor = theme.colorIconPrimary.normal.value;
  // `box` shows the tick on hover, so later entries must restyle the hover selector as well;
  // otherwise a disabled empty box would show a tick under the pointer. A ticked box has no
  // border, which moves the origin of the tick by 1 px, so its offsets change from -2 and -1 to -1
  // and 0. The focus rule uses `+`, so the box must directly follow the input in the markup.
  return {
    label: {
      position: 'relative',
      display: 'inline-block',
      minWidth: theme.x3.value,
      minHeight: theme.x3.value,
      cursor: 'pointer',
      userSelect: 'none',
    },
    disabledLabel: { opacity: theme.opacityDisable.value, cursor: 'not-allowed' },
    readonlyLabel: { cursor: 'not-allowed' },
    box: {
      position: 'relative',
      display: 'inline-block',
      boxSizing: 'border-box',
      width: size,
      height: size,
      marginRight: theme.x2.value,
      border: `1px solid ${border.normal.value}`,
      borderRadius: theme.sizeCheckBorderRadius.auto.value,
      lineHeight: theme.fontText.auto.lineHeight.value,
      verticalAlign: 'text-top',
      '& svg': { position: 'absolute', top: -2, left: -1, visibility: 'hidden', fill: tickColor },
      [HOVER]: { borderColor: border.hover.value },
      '&:hover svg, &$hover svg': { visibility: 'visible' },
    },
    disabledBox: {
      background: inertBackground,
      [HOVER]: { borderColor: border.normal.value },
      ...tick({ visibility: 'hidden' }),
    },
    activeBox: {
      background: theme.colorBackgroundAccent.normal.value,
      border: 'none',
      ...tick({ top: -1, left: 0, visibility: 'visible', fill: '#fff' }),
    },
    activeDisabledBox: { background: inertBackground, ...tick({ fill: tickColor }) },
    readonlyBox: { opacity: 0.48 },
    hover: {},
    input: {
      position: 'absolute',
      width: size,
      height: size,
      margin: 0,
      opacity: 0,
      '&:focus-visible + $box': {
        outline: `2px solid ${theme.colorStrokeAccent.normal.value}`,
        outlineOffset: 1,
      },
    },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'Checkbox');
