/**
 * The page themes, with values spelled as in the `theme` URL parameter.
 */
export enum Appearance {
  LIGHT = 'light',
  DARK = 'dark',
}
