import type {
  CallableColor,
  ColorDescription,
  ColorState,
  ColorsScheme,
  ColorWithStates,
  ThemeDescription,
} from '../types';
import { colorStateMap } from './colorStateMap';
import { formatHex, formatRgba, mix, parseColor } from './colorText';

const HOVER_TONE = 0.04;
const ACTIVE_TONE = 0.08;

const roundToHundredths = (value: number) => Math.round(value * 100) / 100;

/** Only checks for three strings, so a text decoration with states passes as well. */
export const isColorWithStates = (value: unknown): value is ColorWithStates => {
  if (typeof value !== 'object' || value === null) {
    return false;
  }
  const { normal, hover, active } = value as Partial<ColorWithStates>;
  return typeof normal === 'string' && typeof hover === 'string' && typeof active === 'string';
};

export const isColorDescriptionCallable = (color: unknown): color is CallableColor =>
  typeof color === 'function';

export const isColorDescriptionStatic = (color: unknown): color is string | ColorWithStates =>
  typeof color === 'string' || isColorWithStates(color);

/** @deprecated Kept for themes outside this package. Adds an opacity to a six-digit hex colour. */
export function getRGBA(color: string | ColorWithStates, opacity: number): string;
export function getRGBA(color: ColorDescription, opacity: number): ColorDescription;
export function getRGBA(color: ColorDescription, opacity: number): ColorDescription {
  if (isColorDescriptionCallable(color)) {
    return (description) => getRGBA(color(description), opacity);
  }
  const text = typeof color === 'string' ? color : color.normal;
  const parsed = parseColor(text.startsWith('#') ? text : `#${text}`);
  return parsed ? formatRgba(parsed, opacity) : text;
}

/** @deprecated Another name of `getRGBA`. */
export const toneOpacity = getRGBA;

/**
 * Lays a state colour over a colour: an opaque colour is mixed with it, a translucent one gains
 * opacity instead, and "transparent" becomes the state colour itself at that opacity.
 */
export const mixColors = (colorArg: string, colorState: string, opacity: number): string => {
  const color = parseColor(colorArg);
  const state = parseColor(colorState);
  if (!color || !state) {
    return colorArg;
  }
  if (colorArg === 'transparent') {
    return formatRgba(state, roundToHundredths(Math.min(1, opacity)));
  }
  if (color.opacity < 1) {
    return formatRgba(color, roundToHundredths(Math.min(1, color.opacity + opacity)));
  }
  return formatHex(mix(color, state, opacity));
};

/** Caches derived states to speed up start-up: themes use the same few dozen colours hundreds of times. */
const knownStates: Record<ColorsScheme, Map<string, ColorWithStates>> = { light: new Map(), dark: new Map() };

const deriveStates = (color: string, colorsScheme: ColorsScheme): ColorWithStates => {
  const cache = knownStates[colorsScheme];
  let states = cache.get(color);
  if (!states) {
    const stateColor = colorStateMap[colorsScheme];
    states = {
      normal: color,
      hover: mixColors(color, stateColor, HOVER_TONE),
      active: mixColors(color, stateColor, ACTIVE_TONE),
    };
    cache.set(color, states);
  }
  return states;
};

/** Adds hover and active states to a colour, unless its description already has them. */
export const expandColor = (color: ColorDescription, theme: ThemeDescription): ColorWithStates => {
  let resolved = color;
  while (isColorDescriptionCallable(resolved)) {
    resolved = resolved(theme);
  }
  return typeof resolved === 'string' ? deriveStates(resolved, theme.colorsScheme) : resolved;
};

/** Returns `colorsScheme` and every colour with its states, or null if `colorsScheme` or `colors` is missing. */
export const getExpandedThemeColors = (description: Partial<ThemeDescription>) => {
  const { colorsScheme, colors } = description;
  if (!colorsScheme || !colors) {
    return null;
  }
  const expanded: Record<string, string | ColorWithStates> = { colorsScheme };
  for (const name in colors) {
    expanded[name] = expandColor(colors[name]!, description as ThemeDescription);
  }
  return expanded;
};

/**
 * Returns the colour that results from `foreground` on top of `background`. All foreground states are blended with the
 * background state `state`, or, with "auto", each with the same state of the background.
 */
export const overlayColors =
  (
    background: ColorDescription,
    foreground: ColorDescription,
    state: ColorState | 'auto' = 'normal',
  ): CallableColor =>
  (theme) => {
    const below = expandColor(background, theme);
    const above = expandColor(foreground, theme);
    const overlay = (of: ColorState) =>
      mixColors(below[state === 'auto' ? of : state], above[of], parseColor(above[of])?.opacity ?? 1);
    return { normal: overlay('normal'), hover: overlay('hover'), active: overlay('active') };
  };
