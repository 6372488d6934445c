import type { ResolvedTheme } from '../theming/types';

/** The thin border of fields. */
export const border = (theme: ResolvedTheme) => ({
  borderStyle: 'solid',
  borderWidth: '1px',
  borderColor: theme.colorFieldBorderAlpha.normal.value,
});
