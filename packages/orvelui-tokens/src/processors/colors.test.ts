import { describe, expect, it } from 'vitest';
import { darkTheme } from '../descriptions/darkTheme';
import { lightTheme } from '../descriptions/lightTheme';
import { expandColor, getExpandedThemeColors, getRGBA, overlayColors } from './colors';
import { getStateFunctions } from './stateFunctions';

describe('expandColor', () => {
  it.each([
    ['light', '#005FF9', '#005CF1', '#0059EA'],
    ['light', '#FFFFFF', '#F5F5F7', '#EBECEF'],
    ['light', '#ffd400', '#F5CC02', '#EBC405'],
    ['light', 'transparent', 'rgba(0, 16, 61, 0.04)', 'rgba(0, 16, 61, 0.08)'],
    ['light', 'rgba(39, 43, 55, 0.5)', 'rgba(39, 43, 55, 0.54)', 'rgba(39, 43, 55, 0.58)'],
    ['light', 'rgba(255, 255, 255, .48)', 'rgba(255, 255, 255, 0.52)', 'rgba(255, 255, 255, 0.56)'],
    ['light', 'rgba(0, 16, 61, 0.06)', 'rgba(0, 16, 61, 0.1)', 'rgba(0, 16, 61, 0.14)'],
    ['light', 'rgba(1, 2, 3, 0.98)', 'rgba(1, 2, 3, 1)', 'rgba(1, 2, 3, 1)'],
    ['dark', '#2775FC', '#307BFC', '#3880FC'],
    ['dark', 'transparent', 'rgba(255, 255, 255, 0.04)', 'rgba(255, 255, 255, 0.08)'],
  ] as const)('%s %s', (colorsScheme, normal, hover, active) => {
    expect(expandColor(normal, { ...lightTheme, colorsScheme })).toEqual({ normal, hover, active });
  });

  it('keeps the states given in a description, even if they are not colours', () => {
    const decoration = { normal: 'none', hover: 'underline', active: 'underline' };
    expect(expandColor(() => () => decoration, lightTheme)).toEqual(decoration);
  });
});

describe('overlayColors', () => {
  const overlay = (state?: 'auto' | 'hover') =>
    expandColor(overlayColors('#232324', 'rgba(255, 255, 255, 0.5)', state), darkTheme);

  it('lays the contrast button over the content of each appearance', () => {
    expect(expandColor(lightTheme.colors.colorButtonContrast, lightTheme).active).toBe('#FFFFFF');
    expect(expandColor(darkTheme.colors.colorButtonContrast, darkTheme)).toEqual({
      normal: '#252526',
      hover: '#29292A',
      active: '#2C2C2D',
    });
  });

  it('uses the background of the requested state', () => {
    expect(overlay('auto').normal).toBe(overlay().normal);
    expect(overlay('auto').hover).toBe(overlay('hover').hover);
    expect(overlay('hover').normal).not.toBe(overlay().normal);
  });
});

it('returns null for a description without colours or colorsScheme', () => {
  expect(getExpandedThemeColors({ colorsScheme: 'light' })).toBeNull();
  expect(getExpandedThemeColors({ colors: {} })).toBeNull();
});

it('adds an opacity to a hex colour or to a function that returns one', () => {
  expect(getRGBA('005ff9', 0.5)).toBe('rgba(0, 95, 249, 0.5)');
  expect(
    expandColor(
      getRGBA(() => '#005FF9', 0.5),
      lightTheme,
    ).normal,
  ).toBe('rgba(0, 95, 249, 0.5)');
});

it('computes the state colours of a control from the given tones', () => {
  const { stateHover, stateActive, stateFocus, stateDisabled } = getStateFunctions({
    colorsScheme: 'light',
    toneValueHover: 0.04,
    toneValueActive: 0.08,
    toneValueFocus: 0.2,
    opacityDisable: 0.48,
  });
  expect(stateHover('transparent')).toBe('rgba(0, 16, 61, 0.04)');
  expect(stateActive('#FFFFFF')).toBe('#EBECEF');
  expect(stateFocus('#FFFFFF')).toBe('#CCCFD8');
  expect(stateDisabled('#005FF9')).toBe('rgba(0, 95, 249, 0.48)');
  // A translucent colour is mixed like any other and comes out opaque.
  expect(stateHover('rgba(255, 255, 255, 0.5)')).toMatch(/^#[\dA-F]{6}$/);
  expect(stateHover('var(--color)')).toBe('var(--color)');
});
