const families = {
  fontFamilyAccent: 'QuillonSans, Helvetica, Arial, sans-serif',
  fontFamilyBase: 'Helvetica, Arial, sans-serif',
};

const accent = { fontFamily: families.fontFamilyAccent, fontWeight: 500 };
const base = { fontFamily: families.fontFamilyBase, fontWeight: 400 };
const caps = (letterSpacing: string) => ({ ...base, textTransform: 'uppercase', letterSpacing });

export const typography = {
  ...families,
  fontWeightAccent1: 400,
  fontWeightAccent2: 500,
  fontWeightAccent3: 500,
  fontWeightBase1: 400,
  fontWeightBase2: 700,
  fontWeightBase3: 700,
  fontTitle1: { regular: { fontSize: 24, lineHeight: 28, ...accent } },
  fontTitle2: { regular: { fontSize: 20, lineHeight: 26, ...accent } },
  fontTitle3: { regular: { fontSize: 17, lineHeight: 24, ...accent } },
  fontHeadline: { regular: { fontSize: 15, lineHeight: 20, ...accent } },
  fontText: { regular: { fontSize: 15, lineHeight: 20, ...base } },
  fontSubhead: { regular: { fontSize: 14, lineHeight: 18, ...base } },
  fontFootnote: { regular: { fontSize: 13, lineHeight: 18, ...base } },
  fontFootnoteCaps: { regular: { fontSize: 13, lineHeight: 18, ...caps('0.3px') } },
  fontCaption1: { regular: { fontSize: 12, lineHeight: 16, ...base } },
  fontCaption1Caps: { regular: { fontSize: 12, lineHeight: 16, ...caps('0.26px') } },
  fontCaption2: { regular: { fontSize: 11, lineHeight: 14, ...base } },
  fontCaption2Caps: { regular: { fontSize: 11, lineHeight: 14, ...caps('0.22px') } },
  fontCaption3: { regular: { fontSize: 9, lineHeight: 12, ...base } },
  fontCaption3Caps: { regular: { fontSize: 9, lineHeight: 12, ...caps('0.16px') } },
};

/** Headings that are larger on a desktop. Font family and weight come from `regular`. */
export const headings = {
  fontH0: { regular: { fontSize: 28, lineHeight: 32, ...accent }, compact: { fontSize: 44, lineHeight: 52 } },
  fontH1: { regular: { fontSize: 24, lineHeight: 28, ...accent }, compact: { fontSize: 32, lineHeight: 36 } },
  fontH2: { regular: { fontSize: 20, lineHeight: 26, ...accent }, compact: { fontSize: 28, lineHeight: 32 } },
};
