import { getDeclarations } from '@tarnwick/orvelui-tokens/themes/calendar/cssVars/declarations';

const style = document.createElement('style');

/** Gives a test page the light theme, with text so many times as large as usual. */
export function setTheme(textSize = 1): void {
  const theme = getDeclarations().replace(
    /(--(?:font_size|line_height)\S*: )([\d.]+)px/g,
    (_, name, size) => `${name}${size * textSize}px`,
  );
  style.textContent = `${theme} body { margin: 0 }`;
  document.head.append(style);
}
