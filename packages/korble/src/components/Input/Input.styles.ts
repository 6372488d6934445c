/*
 * Styles the bare input and the password toggle that lies over its right edge. The input's height
 * is the theme's button height less 2px, which leaves room for the frame's top and bottom border.
 * The empty rules only provide class names, so that selectors such as `&$readOnly` can refer to
 * them.
 */
import { createViewportStyles } from '../assets/viewportStylesHelper';
import { getValuesStyles } from '../helpers/getValuesObject';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * The browser's focus ring is dropped because the frame shows the focus in its border colour.
 */
const NO_OUTLINE = { outline: 'none' } as const;
/**
 * Applied to the browser's built-in clear and reveal buttons, which would otherwise compete with
 * the toggle for the right edge.
 */
const HIDDEN = { display: 'none' } as const;

/**
 * The right padding exceeds the toggle's offset by 24px in both layouts: 40 - 16 here and 36 - 12
 * by default. Change the two together, or text can run under the toggle.
 */
const touchStyles = {
  '& $input': { height: 46 },
  '& $withIcon': { paddingRight: 40 },
  '& $passwordEye': { right: 16 },
};

/** Border and background belong to the frame around the control. */
export const styles = (theme: ResolvedTheme) =>
  ({
    input: {
      display: 'block',
      boxSizing: 'border-box',
      width: '100%',
      height: `calc(${theme.sizeButtonMediumHeight.auto.value} - 2px)`,
      margin: 0,
      padding: `0 ${theme.sizeFieldHorizontalPadding.auto.value}`,
      border: 'none',
      background: 'none',
      ...getValuesStyles(theme.fontText.auto),
      fontFamily: theme.fontFamilyBase.value,
      color: theme.colorTextPrimary.normal.value,
      '&::placeholder': { color: theme.colorTextSecondary.normal.value },
      '&:focus, &$focus': NO_OUTLINE,
      '&:read-only, &$readOnly': { cursor: 'default' },
      // Separate rules, because a browser drops a whole selector list if it doesn't know one of the selectors.
      '&::-ms-clear': HIDDEN,
      '&::-ms-reveal': HIDDEN,
      '&::-webkit-search-cancel-button': HIDDEN,
    },
    withIcon: { paddingRight: 36 },
    passwordEye: {
      position: 'absolute',
      top: 0,
      right: 12,
      height: '100%',
      display: 'flex',
      alignItems: 'center',
      padding: 0,
      border: 'none',
      background: 'none',
      cursor: 'pointer',
      '& svg': { fill: theme.colorIconSecondary.normal.value },
    },
    hover: {},
    focus: {},
    readOnly: {},
    ...createViewportStyles({ touch: touchStyles }, theme),
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Input');
