/*
 * Checks how token names are built and how a theme is turned into CSS-variable form. One small
 * theme runs through the px conversion and then through the naming, so the expected values show
 * the result of both steps.
 */
import { describe, expect, it } from 'vitest';
import { getVariableName } from './nameTokens';
import { pixelifyValues } from './pixelifyValues';
import { extractVarsNames } from './varNaming';

const breakpoints = {
  touch: { breakpoint: 0, adaptiveValue: 'regular' as const },
  desktopS: { breakpoint: 768, adaptiveValue: 'compact' as const },
};

/**
 * Holds one token for each shape that is treated differently: plain, with states, adaptive with
 * plain values, adaptive with members, and a media query. The compact `fontH2` lacks `fontWeight`
 * on purpose of the `auto` check below.
 */
const theme = {
  themeType: 'root' as const,
  breakpoints,
  x0: 0,
  opacityDisable: 0.48,
  fontWeightAccent1: 400,
  sizeFieldHeight: { regular: 48, compact: 40 },
  fontH2: { regular: { fontSize: 20, fontWeight: 500 }, compact: { fontSize: 28 } },
  colorTextPrimary: { normal: '#2C2D2E', hover: '#2A2C2F', active: '#282B2F' },
  widthTouch: '(max-width: 767px)',
};

// The prefix goes through the same conversion as the key, so "orvelui--colorText" becomes
// "orvelui--color_text". The key `normal` adds no part to the name, and the mode `auto` adds no
// suffix.
it.each([
  [{ key: 'sizeBadgeXL' }, '--orvelui--size_badge_x_l'],
  [{ key: 'normal', prefix: 'orvelui--colorText' }, '--orvelui--color_text'],
  [
    { key: 'fontSize', prefix: 'orvelui--fontTitle1', mode: 'compact' },
    '--orvelui--font_title1--font_size--compact',
  ],
  [{ key: 'x1', mode: 'auto', prefix: 'mine' }, '--mine--x1'],
])('names %o', (parts, name) => {
  expect(getVariableName(parts)).toBe(name);
});

it('writes whole numbers as lengths, except weights and breakpoints', () => {
  expect(pixelifyValues(theme)).toMatchObject({
    themeType: 'pixelify',
    breakpoints,
    x0: '0px',
    opacityDisable: 0.48,
    fontWeightAccent1: 400,
    fontH2: { regular: { fontSize: '20px', fontWeight: 500 } },
  });
  // The conversion must build new objects, as the source theme stays in use with its numbers.
  expect(theme.x0).toBe(0);
});

describe('extractVarsNames', () => {
  const vars = extractVarsNames(theme);

  it('refers to each property with the token as fallback', () => {
    // The unit matters for the fallback: "0px" is truthy, while a bare 0 would make the default
    // construct leave the fallback out.
    expect(vars.x0.value).toBe('var(--orvelui--x0, 0px)');
    expect(vars.colorTextPrimary.normal).toEqual({
      name: '--orvelui--color_text_primary',
      value: 'var(--orvelui--color_text_primary, #2C2D2E)',
      originalValue: '#2C2D2E',
    });
    expect(vars.widthTouch.originalValue).toBe('"(max-width: 767px)"');
    expect(vars.breakpoints).toEqual(breakpoints);
    expect(vars.themeType).toBe('cssVarsWide');
  });

  it('adds an auto property, which follows the width, to adaptive tokens', () => {
    expect(vars.sizeFieldHeight.auto).toEqual({
      name: '--orvelui--size_field_height',
      value: 'var(--orvelui--size_field_height)',
    });
    expect(vars.sizeFieldHeight.compact.originalValue).toBe('40px');
    // The members of `auto` come from `regular`, while `compact` lists just its own, without
    // filling in the missing weight.
    expect(Object.keys(vars.fontH2.auto)).toEqual(['fontSize', 'fontWeight']);
    expect(vars.fontH2.auto.fontWeight.value).toBe('var(--orvelui--font_h2--font_weight)');
    expect(Object.keys(vars.fontH2.compact)).toEqual(['fontSize']);
  });

  it('accepts a custom prefix and a custom valueConstruct', () => {
    // `auto` tokens call the construct without a value, hence the default of an empty string.
    const literals = extractVarsNames(
      { ...theme, prefix: 'mine' },
      { valueConstruct: (_name, value = '') => String(value) },
    );
    expect(literals.sizeFieldHeight.regular).toMatchObject({
      name: '--mine--size_field_height--regular',
      value: '48px',
    });
  });
});
