import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) => {
  // Where large text lacks room the month gives way: it can be told by its beginning.
  const narrow = {
    flexShrink: 0,
    minWidth: `calc(${theme.x1.value} * 20)`,
    // Else it is as wide as its placeholder, also when it shows a number.
    '& select': { fieldSizing: 'content' },
  } as const;
  return { select: { display: 'inline' }, daySelect: narrow, yearSelect: narrow } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'DateSelect');
