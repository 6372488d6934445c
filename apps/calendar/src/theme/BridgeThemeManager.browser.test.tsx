/*
 * Checks in a real browser that the theme in React's context and the CSS variables on the page
 * change together. `Reader` notes both values during rendering and again before painting, while
 * the test switches themes through the function that the host calls. The bridge must be set up
 * before the first render.
 */
import { BridgeEventType, legacyInitialize } from '@quillon-core/bridge';
import { useContext, useLayoutEffect } from 'react';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Appearance } from '../utils/appearance';
import { BridgeThemeManager } from './BridgeThemeManager';
import { ThemeManagerContext } from './ThemeManagerContext';

const background = () =>
  getComputedStyle(document.documentElement).getPropertyValue('--orvelui--color_background').trim();

/** The themes that `Reader` finds on the page: while it renders, and just before the page is painted. */
const renderedThemes: string[] = [];
const paintedThemes: string[] = [];

function Reader() {
  const { appearance } = useContext(ThemeManagerContext);
  renderedThemes.push(`${appearance} ${background()}`);
  // Has no dependency list, so it runs after every commit of `Reader`, and a superfluous render
  // would add an entry.
  useLayoutEffect(() => {
    paintedThemes.push(`${appearance} ${background()}`);
  });
  return appearance;
}

test('the first render is already dark, and no frame mixes two themes when the host switches them', async () => {
  window.CalendarJsBridge = {};
  legacyInitialize(Object.values(BridgeEventType));
  const { container } = await render(
    <BridgeThemeManager appearance={Appearance.DARK} viewport="touch">
      <Reader />
    </BridgeThemeManager>,
  );
  const dark = background();
  expect(renderedThemes).toEqual([`dark ${dark}`]);

  // Polls because the new theme may be rendered later. An unknown theme such as "sepia" is
  // expected to leave the current one in place.
  const setTheme = async (theme: string, expected = theme) => {
    window.ExternalRouter?.SetTheme?.(theme);
    await expect.poll(() => container.textContent).toBe(expected);
  };
  const style = () => document.querySelectorAll('#theme-style-id');
  const [written] = style();
  await setTheme('sepia', 'dark');
  await setTheme('dark');
  expect([...style()]).toEqual([written]);

  await setTheme('light');
  const light = background();
  // Also rules out that the variable is missing, in which case both values would be empty strings.
  expect(light).not.toBe(dark);
  await setTheme('dark');
  // Three entries for four switches and the first render: "sepia" and the repeated "dark" caused
  // no commit.
  expect(paintedThemes).toEqual([`dark ${dark}`, `light ${light}`, `dark ${dark}`]);
  expect(style()).toHaveLength(1);
  const root = getComputedStyle(document.documentElement);
  // The viewport "touch" must select the compact font size.
  expect(root.getPropertyValue('--orvelui--font_text--font_size')).toBe(
    root.getPropertyValue('--orvelui--font_text--font_size--compact'),
  );
});
