import { type Calvora, calvora } from '@tarnwick/orvelui-tokens/themes/calvora';

/** The kit's default theme: every value is a custom property with a literal fallback. */
export const theme = calvora;

export type KitTheme = Calvora;
