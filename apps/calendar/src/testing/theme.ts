import { getDeclarations } from '@tarnwick/orvelui-tokens/themes/calendar/cssVars/declarations';

const style = document.createElement('style');

/** Adds the light theme to a test page, with font sizes and line heights multiplied by `textSize`. */
export function setTheme(textSize = 1): void {
  const theme = getDeclarations().replace(
    /(--(?:font_size|line_height)\S*: )([\d.]+)px/g,
    (_, name, size) => `${name}${size * textSize}px`,
  );
  style.textContent = `${theme} body { margin: 0 }`;
  document.head.append(style);
}
