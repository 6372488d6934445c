/*
 * Defines scroll bar styles as a function of the theme, usable within another module's style map
 * or through the ready-made hook.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleBlock } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/** A thin scroll bar for scrolling blocks inside components. */
export const customScroll = (theme: ResolvedTheme): { scroll: StyleBlock } => ({
  scroll: {
    '&::-webkit-scrollbar': { width: 6 },
    '&::-webkit-scrollbar-thumb': {
      borderRadius: 3,
      backgroundColor: theme.colorIconSecondary.normal.value,
    },
    '&::-webkit-scrollbar-corner': { backgroundColor: 'transparent' },
    '&::-webkit-scrollbar-button': { display: 'none', width: 0, height: 0 },
  },
});

/**
 * Registered once at module load, so components using this hook share one sheet per resolved
 * theme.
 */
export const useStylesCustomScrollStyles = createUseStyles(customScroll, 'customScroll');
