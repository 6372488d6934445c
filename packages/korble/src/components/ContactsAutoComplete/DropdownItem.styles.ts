/*
 * Styles one suggestion and limits its texts to a single line. The texts are at most four times
 * `x20` wide. Marked words get the warning background in two ways: through the nested `mark` rule,
 * which also keeps the text colour, and through `highlightClassName`, which can be put on a mark
 * directly.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) =>
  ({
    container: {
      display: 'flex',
      alignItems: 'center',
      padding: `${theme.x1.value} ${theme.x4.value}`,
      cursor: 'pointer',
      overflow: 'hidden',
    },
    hover: { background: theme.colorTransparent.hover.value },
    textOverflowEllipsis: {
      maxWidth: `calc(${theme.x20.value} * 4)`,
      overflow: 'hidden',
      // With "nowrap" the list couldn't shrink below the width of its texts and would overflow a phone's screen.
      display: '-webkit-box',
      WebkitBoxOrient: 'vertical',
      WebkitLineClamp: 1,
      wordBreak: 'break-all',
      '& mark': { color: 'inherit', background: theme.colorBackgroundWarning.normal.value },
    },
    highlightClassName: { background: theme.colorBackgroundWarning.normal.value },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'ContactsDropdownItem');
