import { createContext, use } from 'react';
import { type KitTheme, theme } from '../theme';
import type { ResponsiveMode } from './responsiveMode';

export const ThemeContext = createContext<KitTheme>(theme);

/** Tells whether a theme was given from outside. */
export const ThemeProviderContext = createContext({ hasThemeProvider: false });

export const ResponsiveContext = createContext<ResponsiveMode>('auto');

/** The context theme as it is: without colour-state functions, its adaptive tokens unsettled. */
export const useTheme = (): KitTheme => use(ThemeContext);

export const useResponsive = (): ResponsiveMode => use(ResponsiveContext);
