import { type Calvora, calvora } from '@tarnwick/orvelui-tokens/themes/calvora';

/** The kit's default theme. Its values refer to custom properties of the page. */
export const theme = calvora;

export type KitTheme = Calvora;
