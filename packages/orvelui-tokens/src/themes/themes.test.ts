/*
 * Pins the finished themes as the outside world sees them: how many tokens they have, in which
 * order, and a few sample values. The calendar themes are checked in their raw form with numbers,
 * the kit's default theme in its CSS-variable form. Adding, removing or moving a token therefore
 * means updating the numbers here.
 */
import { describe, expect, it } from 'vitest';
import { darkTheme } from '../descriptions/darkTheme';
import { isColorWithStates } from '../processors/colors';
import { calendar } from './calendar';
import { calendarDark } from './calendarDark';
import { calvora } from './calvora';

const isMap = (value: unknown): value is object => typeof value === 'object' && value !== null;

describe('calendar themes', () => {
  const tokens = Object.entries(calendar);
  // A token counts as adaptive if it has a `regular` member, the same sign by which the naming
  // recognises it.
  const adaptive = tokens.filter(([, token]) => isMap(token) && 'regular' in token);
  const colors = Object.keys(calendar).filter((name) => isColorWithStates(Reflect.get(calendar, name)));

  it('hold the whole set of tokens', () => {
    expect(tokens).toHaveLength(274);
    // This pattern is anchored and case-sensitive, whereas the font pattern below matches anywhere
    // in the name.
    expect(adaptive.filter(([name]) => /^size/.test(name))).toHaveLength(110);
    expect(adaptive.filter(([name]) => /font/i.test(name))).toHaveLength(22);
    expect(colors).toHaveLength(86);
  });

  it('have the same tokens in the same order, and differ in colours', () => {
    // Comparing the key arrays checks the order as well as the names.
    expect(Object.keys(calendarDark)).toEqual(Object.keys(calendar));
    const same = colors.filter(
      (name) =>
        JSON.stringify(Reflect.get(calendar, name)) === JSON.stringify(Reflect.get(calendarDark, name)),
    );
    // The list is exact: a further colour that is equal in both themes fails the test, and so does
    // a listed one that starts to differ.
    expect(same).toEqual([
      'colorBackgroundContrastSecondaryAlpha',
      'colorOverlayPrimary',
      'colorThumbErrorBackgroundAlpha',
    ]);
    expect(calendarDark.sizeFieldHeight).toEqual(calendar.sizeFieldHeight);
    expect(calendarDark.elevation1InvertY).toBe('0 -2px 0 0 rgba(0, 0, 0, 0.04)');
  });

  it('contain sizes as numbers and colours as strings', () => {
    // The arithmetic works only on numbers: 32 * 5 + 10 = 170, whereas "32px" would give NaN.
    expect(calendar.x8 * 5 + 10).toBe(170);
    expect(calendar.colorIconSecondary).toEqual({ normal: '#B6B8BE', hover: '#AFB1B9', active: '#A7ABB4' });
    expect(calendarDark.colorTextPrimary.hover).toBe('#E8E9EB');
  });
});

describe('the default theme of the kit', () => {
  const names = Object.keys(calvora);

  it('has its blocks in order', () => {
    expect(names).toHaveLength(367);
    const starts = [
      ['themeName', 0],
      ['fontFamilyAccent', 1],
      ['themeNameBase', 145],
      ['calvoraShadowSidebarItemText', 146],
      ['colorsScheme', 169],
      ['colorBackgroundAccent', 170],
      ['widthTouch', 362],
      ['themeType', 366],
    ] as const;
    // Each name marks the start of a block, so a token added to one block shifts all later places.
    // For example, `widthTouch` at 362 leaves four places up to `themeType` at 366, the last of
    // 367.
    expect(starts.map(([name]) => names.indexOf(name))).toEqual(starts.map(([, place]) => place));
  });

  it('refers to the custom properties of the page, with fallback values', () => {
    expect(calvora.themeName.value).toBe('var(--orvelui--theme_name, calvora)');
    expect(calvora.sizeBasePadding.compact.value).toBe('var(--orvelui--size_base_padding--compact, 20px)');
    expect(calvora.sizeWysiwygIcon.regular.value).toBe('var(--orvelui--size_wysiwyg_icon--regular, 14px)');
    // Only the end of the text is matched, which is the fallback value and the closing bracket.
    expect(calvora.calvoraColorListLetterBackground.hover.value).toMatch(/, #f5f5f7\)$/);
    expect(calvora.calvoraTextDecorationEmptyStateTextLink.active.value).toMatch(/, underline\)$/);
    // An `originalValue` would fail this comparison, so it also proves that the stored form is the
    // lean one.
    expect(calvora.colorBackgroundContrastSecondaryAlpha.normal).toEqual({
      name: '--orvelui--color_background_contrast_secondary_alpha',
      value: 'var(--orvelui--color_background_contrast_secondary_alpha, rgba(255, 255, 255, 0.20))',
    });
    expect(calvora.themeType).toBe('cssVars');
  });
});

it('keeps the sizes and the rating colour of the light description in the dark one', () => {
  // Only the listed members are compared; others may be present.
  expect(darkTheme).toMatchObject({
    themeName: 'tessalyBaseDark',
    colorsScheme: 'dark',
    sizeFieldWidthMin: { regular: 328, compact: 380 },
    colors: { colorRating: '#ffd400', colorBackground: '#19191A' },
  });
});
