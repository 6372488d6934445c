import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) => {
  // If large text doesn't fit, only the month shrinks, because its first letters are enough to recognise it.
  const narrow = {
    flexShrink: 0,
    minWidth: `calc(${theme.x1.value} * 20)`,
    // Otherwise it is as wide as its placeholder even when it shows a number.
    '& select': { fieldSizing: 'content' },
  } as const;
  return { select: { display: 'inline' }, daySelect: narrow, yearSelect: narrow } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'DateSelect');
