/*
 * Builds the link's rules, in which a state can come from the browser or from a class that forces
 * it.
 */
import { getValuesStyles } from '../helpers/getValuesObject';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * `$hover` refers to the rule of that name in the same sheet, so the empty `hover` and `visited`
 * rules below must stay.
 */
const HOVER = '&:hover, &$hover';
const VISITED = '&:visited, &$visited';

/**
 * Order matters among rules of equal weight: `small` follows `nested`, so it keeps its font inside
 * a `Text`. `secondary` and `inherit` repeat their colour for each state, or the heavier state
 * rules of `base` would win.
 */
export const styles = (theme: ResolvedTheme) => {
  const link = theme.colorTextLink.normal.value;
  const secondary = theme.colorTextSecondary.normal.value;
  return {
    base: {
      ...getValuesStyles(theme.fontText.auto),
      display: 'inline',
      color: link,
      cursor: 'pointer',
      textDecoration: 'none',
      [HOVER]: { textDecoration: 'underline', color: link },
      [VISITED]: { color: theme.colorTextLinkVisited.normal.value },
    },
    nested: { fontSize: 'inherit', lineHeight: 'inherit', fontWeight: 'inherit' },
    secondary: {
      color: secondary,
      textDecoration: 'underline',
      [HOVER]: { textDecoration: 'none', color: secondary },
      [VISITED]: { color: secondary },
    },
    inherit: {
      color: 'inherit',
      textDecoration: 'underline',
      [HOVER]: { textDecoration: 'none', color: 'inherit' },
      [VISITED]: { color: 'inherit' },
    },
    small: getValuesStyles(theme.fontFootnote.auto),
    hover: {},
    visited: {},
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'Link');
