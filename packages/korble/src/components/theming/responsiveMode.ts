import type { Viewport } from '@tarnwick/orvelui-tokens/viewports';

/** "auto" follows the window's width; a viewport name applies at any width. */
export type ResponsiveMode = 'auto' | Viewport;

/** Older names of two modes that callers may still use. */
export const oldResponsiveValuesFallbacks = { mobile: 'touch', desktop: 'desktopS' } as const;

export type OldResponsiveMode = keyof typeof oldResponsiveValuesFallbacks;

export const toResponsiveMode = (mode: ResponsiveMode | OldResponsiveMode): ResponsiveMode =>
  mode in oldResponsiveValuesFallbacks
    ? oldResponsiveValuesFallbacks[mode as OldResponsiveMode]
    : (mode as ResponsiveMode);
