/*
 * Styles a line made of a bottom border on an element of zero height.
 */
import { createViewportStyles } from '../assets/viewportStylesHelper';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * Used twice: for the base line, and to bring it back on touch screens, where `borderStyle:
 * 'none'` removes it unless `mobileVisible` is set.
 */
const line = { borderBottomWidth: 'thin', borderBottomStyle: 'solid' } as const;

export const styles = (theme: ResolvedTheme) => {
  // `calc` negates the padding token, so a padding of 20px would give side margins of -20px.
  const reach = `calc(0px - ${theme.sizePopupBasePadding.auto.value})`;
  return {
    hr: { height: 0, position: 'relative', margin: 0, ...line },
    oversize: { marginLeft: reach, marginRight: reach },
    normal: { borderBottomColor: theme.colorFieldBorderAlpha.normal.value },
    error: { borderBottomColor: theme.colorStrokeNegative.normal.value },
    mobileVisible: {},
    ...createViewportStyles({ touch: { borderStyle: 'none', '&$mobileVisible': line } }, theme),
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'Hr');
