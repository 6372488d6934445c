import { createContext, use } from 'react';
import { type KitTheme, theme } from '../theme';
import type { ResponsiveMode } from './responsiveMode';

export const ThemeContext = createContext<KitTheme>(theme);

/** Tells whether there is a `ThemeProvider` above. */
export const ThemeProviderContext = createContext({ hasThemeProvider: false });

export const ResponsiveContext = createContext<ResponsiveMode>('auto');

/** Returns the theme of the context, without colour-state functions and with unresolved adaptive tokens. */
export const useTheme = (): KitTheme => use(ThemeContext);

export const useResponsive = (): ResponsiveMode => use(ResponsiveContext);
