/*
 * Builds the button's style rules from the theme. Small helpers turn theme colours into blocks for
 * rest, hover and press, and the exported function arranges them as named entries whose classes
 * the component combines. In the selectors `$name` stands for the class of the entry with that
 * name, so one entry can react to another, as a kind does to a variant. Rest colours start in
 * `base`; other entries replace them by a later place in the map or by a more specific selector.
 */
import { focusOutline } from '../assets/focusOutline';
import { createViewportStyles } from '../assets/viewportStylesHelper';
import type { KitTheme } from '../theme';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleBlock, StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

type Color = KitTheme['colorBackgroundAccent'];

/**
 * Each state matches its pseudo-class or a marker class, so a state can be shown without pointer
 * or focus. Both forms have the same specificity, because a pseudo-class counts as much as a
 * class.
 */
const HOVER = '&:hover, &$hover';
const ACTIVE = '&:active, &$active';
const FOCUS = '&:focus, &$focus';
const FOCUS_VISIBLE = '&:focus-visible, &$focus';
const LABEL = '& $innerTextWrapper';
const STRETCHED_LABEL = '& $wrapperStretch $innerTextWrapper';
/** An icon beside text. The button sets its colour, even if the icon has a `fill` of its own. */
const ICON = '& $iconWithText svg';

/**
 * The ellipsis needs all three declarations. `overflow: hidden` also lets a flex item shrink below
 * the width of its text.
 */
const ellipsis = { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' } as const;
const center = { display: 'flex', alignItems: 'center', justifyContent: 'center' } as const;
const bare = { boxShadow: 'none', border: 'none' } as const;
const fillWidth = { flex: '1 1 auto', ...ellipsis } as const;

/**
 * Press comes after hover because a button pressed with the mouse is hovered too, and at equal
 * specificity the later rule wins.
 */
const stateBackgrounds = (hover: string, active: string) => ({
  [HOVER]: { background: hover },
  [ACTIVE]: { background: active },
});

/** Keeps a disabled or busy button in its normal colour on hover and press. `except`: variants with their own rules. */
const inertBackground = (color: Color, ...except: string[]) => {
  // For the coloured kinds this gives `:not($variantFlat):not($variantContrast)`. Without
  // exceptions the string is empty and the rule holds for every variant.
  const others = except.map((key) => `:not($${key})`).join('');
  // The additional class makes these selectors more specific than the plain hover and press rules
  // of the same entry, so they win over them.
  return {
    [`&$disabled${others}, &$progressWrapper${others}`]: stateBackgrounds(
      color.normal.value,
      color.normal.value,
    ),
  };
};

interface KindColors {
  base: Color;
  /** Text colour on a flat or contrast button, where it differs from `base`. */
  flatten?: Color;
}

function getButtonKind({ base, flatten = base }: KindColors, theme: ResolvedTheme): StyleBlock {
  // A flat or contrast button loses the coloured background, so its text takes the colour instead:
  // `secondary` passes `colorTextSecondary`, while the other three kinds fall back to `base`. The
  // `fill` is inherited by icons without a rule of their own; an icon beside text follows `color`,
  // through `currentColor` in the variant entries.
  const flat = { color: flatten.normal.value, fill: flatten.normal.value };
  // The contrast rule below sets only text and icon colours. Its background comes from the
  // `variantContrast` entry, whose two-class selector outranks the one-class `background` here.
  return {
    background: base.normal.value,
    color: theme.colorTextContrast.normal.value,
    fill: theme.colorIconContrast.normal.value,
    ...stateBackgrounds(base.hover.value, base.active.value),
    ...inertBackground(base, 'variantFlat', 'variantContrast'),
    [ICON]: { fill: theme.colorIconContrast.normal.value },
    // The accent colour would not stand out against a coloured background.
    '&:not($variantFlat):not($variantContrast)': {
      [FOCUS_VISIBLE]: { outlineColor: theme.colorTextContrast.normal.value, outlineOffset: -4 },
    },
    '&$variantFlat': { ...flat, background: 'transparent' },
    '&$variantContrast': flat,
  };
}

/**
 * Spread into the map after the sizes, so that its height can replace theirs. A round button is
 * exempt from the full width and keeps the width that `icon` gives it.
 */
const getTouchStyles = (theme: ResolvedTheme): StyleBlock => ({
  height: theme.sizeFieldHeight.regular.value,
  padding: '0 20px',
  fontWeight: 'bold',
  '&$round': { padding: 0 },
  [LABEL]: { lineHeight: theme.x12.value },
  '&:not($round)': { width: '100%', [STRETCHED_LABEL]: fillWidth },
});

/**
 * Kinds, variants and flags can be combined. Among rules of equal specificity the later one wins, so the order of the
 * entries matters.
 */
export const styles = (theme: ResolvedTheme) => {
  const resting = theme.colorBackgroundSecondaryAlpha;
  const contrast = theme.colorButtonContrastAlpha;
  const contrastBackgrounds = {
    background: contrast.normal.value,
    ...stateBackgrounds(contrast.hover.value, contrast.active.value),
  };
  // On hover and press these replace the background instead of being laid over it, so whatever is
  // behind the button shows through.
  const shades = stateBackgrounds('rgba(0, 0, 0, 0.04)', 'rgba(0, 0, 0, 0.08)');
  // The fill is needed twice. An icon without text inherits the first one, but `base` sets the
  // fill of an icon beside text on the `svg` itself, and inheritance cannot override that.
  const accentIcon = {
    fill: theme.colorIconAccent.normal.value,
    [ICON]: { fill: theme.colorIconAccent.normal.value },
  };
  const inertFocus = { [FOCUS]: { borderColor: theme.colorFieldBorderAlpha.normal.value } };

  // The label has both `inner` and `innerTextWrapper`, and shrinks only because the latter comes
  // second. The empty entries hold no styles, but they supply the class names that selectors such
  // as `&$hover` and `& $iconWithText svg` refer to, so they must stay.
  return {
    base: {
      fontFamily: theme.fontFamilyBase.value,
      fontSize: theme.fontText.auto.fontSize.value,
      lineHeight: 1,
      background: resting.normal.value,
      color: theme.colorTextPrimary.normal.value,
      fill: theme.colorTextPrimary.normal.value,
      borderRadius: theme.sizeBorderRadius.auto.value,
      border: 'none',
      textShadow: 'none',
      outline: 'none',
      userSelect: 'none',
      cursor: 'pointer',
      position: 'relative',
      boxSizing: 'border-box',
      // A single row, in which the label shrinks and large text stays vertically centred.
      display: 'inline-flex',
      alignItems: 'center',
      verticalAlign: 'middle',
      maxWidth: '100%',
      height: theme.sizeFieldHeight.auto.value,
      padding: `0 ${theme.sizeButtonPaddingHorizontal.auto.value}`,
      [LABEL]: { lineHeight: theme.sizeFieldHeight.auto.value },
      ...stateBackgrounds(resting.hover.value, resting.active.value),
      ...inertBackground(resting, 'variantFlat'),
      [FOCUS_VISIBLE]: focusOutline(theme),
      [ICON]: { fill: theme.colorTextPrimary.normal.value },
    },
    wrapperStretch: { display: 'flex', alignItems: 'center', flex: '1 1 auto', minWidth: 0 },
    inner: { flexShrink: 0 },
    /** With large text the label is taller than the button, and taps on the overflow must not press the button. */
    innerTextWrapper: { flexShrink: 1, pointerEvents: 'none', ...ellipsis },
    innerContent: { fontSize: 0 },
    contentWithText: { paddingRight: 10 },
    contentWithTextBefore: { paddingLeft: 10 },
    fluid: { width: '100%', [STRETCHED_LABEL]: fillWidth },
    large: {
      height: theme.sizeButtonLargeHeight.auto.value,
      [LABEL]: { lineHeight: theme.sizeButtonLargeHeight.auto.value },
    },
    small: {
      height: theme.sizeButtonSmallHeight.auto.value,
      [LABEL]: { lineHeight: theme.sizeButtonSmallHeight.auto.value },
    },
    flat: {
      ...bare,
      ...accentIcon,
      background: 'transparent',
      color: theme.colorTextAccent.normal.value,
      ...shades,
    },
    contrast: {
      ...accentIcon,
      background: theme.colorBackgroundContent.normal.value,
      color: theme.colorTextPrimary.normal.value,
      ...shades,
    },
    progress: { ...center, position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
    progressText: { fontSize: 0, paddingRight: theme.x2.value, height: theme.x4.value },
    primary: getButtonKind({ base: theme.colorBackgroundAccent }, theme),
    warning: getButtonKind({ base: theme.colorRating }, theme),
    danger: getButtonKind({ base: theme.colorBackgroundNegative }, theme),
    secondary: getButtonKind({ base: theme.colorAccentSecondary, flatten: theme.colorTextSecondary }, theme),
    bgColorInheritFromIcon: {
      color: theme.colorTextContrast.normal.value,
      [ICON]: { fill: theme.colorIconContrast.normal.value },
      '&$variantFlat': { background: 'transparent' },
    },
    variantFlat: {
      ...bare,
      background: 'transparent',
      ...stateBackgrounds(theme.colorTransparent.hover.value, theme.colorTransparent.active.value),
      [ICON]: { fill: 'currentColor' },
    },
    variantContrast: {
      ...bare,
      ...contrastBackgrounds,
      [ICON]: { fill: 'currentColor' },
      '&$warning, &$primary, &$danger, &$secondary': contrastBackgrounds,
    },
    round: {},
    icon: {
      width: theme.sizeButtonMediumHeight.auto.value,
      padding: `0 ${theme.x2.value}`,
      '&$round': { borderRadius: '50%' },
      '&$large': { width: theme.sizeButtonLargeHeight.auto.value },
      '&$small': {
        height: theme.sizeButtonSmallHeight.auto.value,
        width: theme.sizeButtonSmallHeight.auto.value,
      },
      '& svg': { verticalAlign: 'middle' },
    },
    disabled: {
      opacity: theme.opacityDisable.value,
      cursor: 'default',
      ...inertFocus,
      '&$progressWrapper': { opacity: 1 },
    },
    progressWrapper: { cursor: 'default', ...inertFocus },
    ...createViewportStyles({ touch: getTouchStyles(theme) }, theme),
    focus: {},
    hover: {},
    active: {},
    iconWithText: {},
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'Button');
