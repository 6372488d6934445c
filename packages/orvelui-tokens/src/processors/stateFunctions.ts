/*
 * Derives a control's state colours from its base colour by blending in the state colour of the
 * chosen scheme. That colour is looked up and parsed once, when the functions are made, and the
 * three tone functions share it. The disabled state needs no blending: it keeps the colour and
 * writes it with the given opacity.
 */
import type { ColorsScheme } from '../types';
import { colorStateMap } from './colorStateMap';
import { formatHex, formatRgba, mix, parseColor } from './colorText';

export interface StateFunctionsOptions {
  colorsScheme: ColorsScheme;
  toneValueHover: number;
  toneValueActive: number;
  toneValueFocus: number;
  opacityDisable: number;
}

export interface StateFunctions {
  stateHover: (color: string) => string;
  stateActive: (color: string) => string;
  stateFocus: (color: string) => string;
  stateDisabled: (color: string) => string;
}

/** Returns functions that compute the state colours of a control. Text that isn't a plain colour is returned as is. */
export const getStateFunctions = (options: StateFunctionsOptions): StateFunctions => {
  const stateColor = parseColor(colorStateMap[options.colorsScheme])!;

  const tint = (tone: number) => (text: string) => {
    // There is no colour to blend with here, so the state colour itself is written with the tone
    // as its opacity.
    if (text === 'transparent') {
      return formatRgba(stateColor, tone);
    }
    const color = parseColor(text);
    return color ? formatHex(mix(color, stateColor, tone)) : text;
  };

  return {
    stateHover: tint(options.toneValueHover),
    stateActive: tint(options.toneValueActive),
    stateFocus: tint(options.toneValueFocus),
    stateDisabled: (text) => {
      const color = parseColor(text);
      return color ? formatRgba(color, options.opacityDisable) : text;
    },
  };
};
