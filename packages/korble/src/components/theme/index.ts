import { type Calvora, calvora } from '@tarnwick/orvelui-tokens/themes/calvora';

/** The kit's default theme: every value is the theme's custom property with a literal to fall back on. */
export const theme = calvora;

export type KitTheme = Calvora;
