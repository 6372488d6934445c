/*
 * Defines the font families and weights, and a scale of eight text styles built from them. Line
 * heights are counted in grid units, so they stay multiples of 4px.
 */
import { helpers } from './helpers';

export const fontFamily = 'Helvetica, Arial, sans-serif';
export const fontFamilyAccent = `QuillonSans, ${fontFamily}`;

export const fontWeight = 400;
export const fontWeightBold = 700;
export const fontWeightAccent = 400;
export const fontWeightAccentBold = 500;

/**
 * The size stays a number, but the line height is text: `font(15, 5)` gives 15 and "20px".
 */
const font = (fontSize: number, lineHeightUnits: number) => ({
  fontSize,
  lineHeight: `${helpers.sizeBase * lineHeightUnits}px`,
  fontWeight,
  fontFamily,
});

export const fontSizes = {
  fontSize1: font(11, 3),
  fontSize2: font(13, 5),
  fontSize3: font(15, 5),
  fontSize4: font(17, 6),
  fontSize5: font(20, 7),
  fontSize6: font(24, 8),
  fontSize7: font(32, 10),
  fontSize8: font(44, 13),
};
