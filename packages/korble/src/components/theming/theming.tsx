/*
 * Passes a theme and a responsive mode down the tree through separate contexts, so either can be
 * set without the other. The hooks from createUseStyles read both and resolve them to class names.
 */
import type { Theme } from '@tarnwick/orvelui-tokens/types';
import { type ReactNode, useMemo } from 'react';
import type { KitTheme } from '../theme';
import { ResponsiveContext, ThemeContext, ThemeProviderContext, useResponsive, useTheme } from './contexts';
import { convertTheme } from './convertTheme';
import { createUseStyles } from './createUseStyles';
import { type OldResponsiveMode, type ResponsiveMode, toResponsiveMode } from './responsiveMode';

/**
 * Kept outside the component so that the context value stays identical and its consumers don't
 * render again with each provider render.
 */
const HAS_THEME_PROVIDER = { hasThemeProvider: true };

const isCssVars = (theme: KitTheme | Theme): theme is KitTheme => theme.themeType === 'cssVars';

/** Provides a theme to its subtree: one based on custom properties or a plain one. */
export function ThemeProvider({ theme, children }: { theme: KitTheme | Theme; children?: ReactNode }) {
  // Style sheets are cached by theme object, so an unmemoized conversion would insert new ones on
  // each render. Callers should likewise pass a stable theme object.
  const provided = useMemo(() => (isCssVars(theme) ? theme : convertTheme(theme)), [theme]);
  return (
    <ThemeProviderContext value={HAS_THEME_PROVIDER}>
      <ThemeContext value={provided}>{children}</ThemeContext>
    </ThemeProviderContext>
  );
}

interface ResponsiveProps {
  mode?: ResponsiveMode | OldResponsiveMode | null;
  children?: ReactNode;
}

/** Sets the responsive mode of its subtree. */
export function Responsive({ mode, children }: ResponsiveProps) {
  // A missing or null mode means "auto", even inside another Responsive; it does not inherit the
  // outer mode.
  return <ResponsiveContext value={toResponsiveMode(mode || 'auto')}>{children}</ResponsiveContext>;
}

export const KorbleTheming = {
  useTheme,
  ThemeContext,
  ThemeProvider,
  ThemeProviderContext,
  useResponsive,
  Responsive,
  ResponsiveContext,
  createUseStyles,
};
