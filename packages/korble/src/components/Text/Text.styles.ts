/*
 * Maps the modes and flags of `Text` to CSS rules built from theme fonts and colours. `base`
 * applies to each text, and the rule of a mode or flag is laid over it by a further class on the
 * same element. On touch screens a second set of rules gives the headings and `extra_small` other
 * fonts. `Text` looks classes up by name, so the keys here must match its modes and flags.
 */
import { createViewportStyles } from '../assets/viewportStylesHelper';
import { getValuesStyles } from '../helpers/getValuesObject';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleBlock, StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * Spread after the font values so that it wins over them. Its `display` turns the `inline` of
 * `base` into a block.
 */
const heading = { marginBottom: 0, display: 'block' } as const;

/**
 * `&$h1` matches an element that has both the viewport class and `h1`, so it is more specific than
 * `h1` alone. For example, `h2` has the font `fontH2.compact` elsewhere but `fontTitle2.regular`
 * here, and `h0` takes over `fontH2.compact`.
 */
const touchStyles = (theme: ResolvedTheme) => {
  // Shared by `h4`, `h5` and `h6`, which therefore look the same on touch screens and differ just
  // in their element.
  const headline = { ...getValuesStyles(theme.fontHeadline.regular), ...heading };
  return {
    '&$extra_small': { fontSize: '11px' },
    '&$h0': { ...getValuesStyles(theme.fontH2.compact), fontWeight: 'normal', ...heading },
    '&$h1': { ...getValuesStyles(theme.fontTitle1.regular), ...heading },
    '&$h2': { ...getValuesStyles(theme.fontTitle2.regular), ...heading },
    '&$h3': { ...getValuesStyles(theme.fontTitle3.regular), lineHeight: '20px', ...heading },
    '&$h4': headline,
    '&$h5': headline,
    '&$h6': headline,
  } satisfies StyleBlock;
};

/** The order matters: if several flags are set, the last rule wins. The touch rules override all others. */
export const styles = (theme: ResolvedTheme) =>
  ({
    base: {
      ...getValuesStyles(theme.fontText.auto),
      display: 'inline',
      margin: 0,
      color: theme.colorTextPrimary.normal.value,
    },
    h0: { ...getValuesStyles(theme.fontH0.compact), fontWeight: 'normal', ...heading },
    h1: { ...getValuesStyles(theme.fontH1.compact), ...heading },
    h2: { ...getValuesStyles(theme.fontH2.compact), ...heading },
    h3: { ...getValuesStyles(theme.fontTitle1.compact), ...heading },
    h4: { ...getValuesStyles(theme.fontTitle2.compact), ...heading },
    h5: { ...getValuesStyles(theme.fontTitle3.compact), ...heading },
    h6: { ...getValuesStyles(theme.fontHeadline.compact), ...heading },
    control: getValuesStyles(theme.fontText.auto),
    small: getValuesStyles(theme.fontFootnote.auto),
    extra_small: getValuesStyles(theme.fontCaption2.auto),
    label: getValuesStyles(theme.fontFootnote.auto),
    success: { color: theme.colorTextPositive.normal.value },
    primary: { color: theme.colorTextAccent.normal.value },
    secondary: { color: theme.colorTextSecondary.normal.value },
    error: { color: theme.colorTextNegative.normal.value },
    notify: { color: theme.colorBackgroundAccentAlternative.normal.value },
    contrast: { color: theme.colorTextContrast.normal.value },
    inline: { display: 'inline' },
    block: { display: 'block' },
    bold: { fontWeight: 'bold' },
    nowrap: { whiteSpace: 'nowrap' },
    crossed: { textDecoration: 'line-through' },
    notSelectable: { userSelect: 'none' },
    ...createViewportStyles({ touch: touchStyles(theme) }, theme),
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Text');
