import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) => {
  const narrow = { minWidth: `calc(${theme.x1.value} * 20)` };
  return { select: { display: 'inline' }, daySelect: narrow, yearSelect: narrow } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'DateSelect');
