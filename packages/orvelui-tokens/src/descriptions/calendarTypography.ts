const fontFamily = 'QuillonSans, Helvetica, Arial, sans-serif';

const font = (fontSize: number, lineHeight: number, fontWeight: number) => ({
  fontSize,
  lineHeight: `${lineHeight}px`,
  fontWeight,
  fontFamily,
});

const caps = (fontSize: number, lineHeight: number, fontWeight: number, letterSpacing: string) => ({
  ...font(fontSize, lineHeight, fontWeight),
  letterSpacing,
  textTransform: 'uppercase',
});

/** On a desktop only the size of a heading changes. Font family and weight come from `regular`. */
const heading = (regular: [number, number], compact: [number, number]) => ({
  regular: { fontSize: regular[0], lineHeight: regular[1], fontFamily, fontWeight: 500 },
  compact: { fontSize: compact[0], lineHeight: compact[1] },
});

export const calendarTypography = {
  fontFamilyAccent: fontFamily,
  fontFamilyBase: fontFamily,
  fontWeightAccent1: 500,
  fontWeightAccent2: 500,
  fontWeightAccent3: 400,
  fontWeightBase1: 700,
  fontWeightBase2: 700,
  fontWeightBase3: 400,
  fontTitle1: { regular: font(24, 32, 500), compact: font(24, 28, 500) },
  fontTitle2: { regular: font(20, 24, 500), compact: font(20, 24, 500) },
  fontTitle3: { regular: font(17, 24, 500), compact: font(17, 24, 500) },
  fontHeadline1: { regular: font(16, 20, 500), compact: font(15, 20, 500) },
  fontHeadline2: heading([15, 20], [14, 20]),
  fontText: { regular: font(16, 20, 400), compact: font(15, 20, 400) },
  fontParagraph: { regular: font(15, 20, 400), compact: font(15, 20, 400) },
  fontSubhead: { regular: font(14, 18, 400), compact: font(13, 18, 500) },
  fontFootnote: { regular: font(13, 18, 400), compact: font(13, 18, 400) },
  fontFootnoteCaps: { regular: caps(13, 18, 400, '0.3px'), compact: caps(13, 18, 400, '0.3px') },
  fontCaption1: { regular: font(12, 16, 400), compact: font(12, 14, 400) },
  fontCaption1Caps: { regular: caps(12, 16, 400, '0.26px'), compact: caps(12, 14, 500, '0.26px') },
  fontCaption2: { regular: font(11, 14, 400), compact: font(11, 14, 400) },
  fontCaption2Caps: { regular: caps(11, 14, 400, '0.22px'), compact: caps(11, 14, 400, '0.22px') },
  fontCaption3: { regular: font(9, 12, 400), compact: font(9, 12, 400) },
  fontCaption3Caps: { regular: caps(9, 12, 400, '0.16px'), compact: caps(9, 12, 400, '0.16px') },
};

export const calendarHeadings = {
  fontH0: heading([28, 32], [44, 52]),
  fontH1: heading([24, 28], [32, 36]),
  fontH2: heading([20, 26], [28, 32]),
};

export const eventFonts = {
  calendarFontTextEvent: { regular: font(17, 24, 400), compact: font(13, 18, 500) },
  calendarFontTextEventSmall: { regular: font(15, 20, 400), compact: font(12, 12, 400) },
};

export const fontHeadline = { regular: font(16, 20, 500), compact: font(15, 20, 500) };
