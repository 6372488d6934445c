import { getDeclarations as getLightDeclarations } from '@tarnwick/orvelui-tokens/themes/calendar/cssVars/declarations';
import { getDeclarations as getDarkDeclarations } from '@tarnwick/orvelui-tokens/themes/calendarDark/cssVars/declarations';
import { Appearance } from '../utils/appearance';

const STYLE_ID = 'theme-style-id';

const declarations = {
  [Appearance.LIGHT]: getLightDeclarations,
  [Appearance.DARK]: getDarkDeclarations,
};

/** Body text has the compact size on every viewport. */
const tokenOverride =
  ':root { --orvelui--font_text--font_size--regular: var(--orvelui--font_text--font_size--compact); }';

/** Generates the CSS variables of an appearance before they are needed, because that takes a while on slow phones. */
export function prepareCssVariables(appearance: Appearance): void {
  declarations[appearance]();
}

/** Adds the CSS variables of an appearance to the page, and removes the previous ones. */
export function setCssVariables(appearance: Appearance): void {
  document.getElementById(STYLE_ID)?.remove();
  const style = document.createElement('style');
  style.id = STYLE_ID;
  style.textContent = `${declarations[appearance]()}\n${tokenOverride}`;
  document.body.append(style);
}
