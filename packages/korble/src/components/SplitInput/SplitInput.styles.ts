/*
 * Lays out the row of cells and fixed boxes, and lets the container cut off what doesn't fit. The
 * row keeps its full width: normally its right end is clipped, while `cutLeft` floats it to the
 * right so that the left end is. The fade lies over the row and lets clicks through, and the icon
 * lies above the fade.
 */
import { createViewportStyles } from '../assets/viewportStylesHelper';
import { getValuesStyles } from '../helpers/getValuesObject';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * The icon's offset is half of 40px, as the base style uses half of 32px, so it must change
 * together with the icon's size. `mobileFade` is hidden by default and appears only through these
 * styles.
 */
const getTouchStyles = (theme: ResolvedTheme) => ({
  '& $cell': { height: theme.x12.value },
  '& $digit': { height: theme.x12.value },
  '& $icon': { width: theme.x10.value, height: theme.x10.value, top: 'calc(50% - 20px)' },
  '& $mobileFade': { display: 'block' },
});

/**
 * Shared by editable cells and fixed boxes to keep them aligned. Each takes 26 + 2 * 2 = 30px of
 * the row.
 */
const box = { flexShrink: 0, width: 26, margin: '0 2px' } as const;

/**
 * Names such as `$cell` in the touch styles refer to the rules of this same sheet, so renaming a
 * rule means changing both places.
 */
export const styles = (theme: ResolvedTheme) =>
  ({
    container: {
      position: 'relative',
      // Creates a stacking context for the z-indexes of `fade` and `icon`.
      isolation: 'isolate',
      display: 'inline-block',
      maxWidth: '100%',
      overflow: 'hidden',
      ...getValuesStyles(theme.fontText.auto),
      color: theme.colorTextPrimary.normal.value,
    },
    cutRight: { display: 'block' },
    row: { display: 'flex', alignItems: 'center', width: 'max-content', whiteSpace: 'pre' },
    cutLeft: { float: 'right' },
    cell: {
      ...box,
      borderRadius: theme.x05.value,
      '& input': {
        // Shrinks if large text needs the space.
        padding: '0 0 0 min(8px, 100% - 1ch - 2px)',
        appearance: 'textfield',
        '&::-webkit-inner-spin-button': { appearance: 'none', margin: 0 },
        '&::-webkit-outer-spin-button': { appearance: 'none', margin: 0 },
      },
    },
    digit: {
      ...box,
      height: theme.sizeButtonMediumHeight.auto.value,
      display: 'flex',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: theme.sizeBorderRadius.auto.value,
      background: theme.colorBackgroundSecondaryAlpha.normal.value,
    },
    // A mask, because in older web views a gradient from a colour to "transparent" turns grey.
    fade: {
      position: 'absolute',
      zIndex: 999,
      top: 0,
      left: 0,
      width: 88,
      height: '100%',
      pointerEvents: 'none',
      background: theme.colorBackgroundModal.normal.value,
      maskImage: 'linear-gradient(to right, #000, transparent)',
    },
    fadeRight: { left: 'auto', right: 0, transform: 'scaleX(-1)' },
    mobileFade: { display: 'none' },
    icon: {
      position: 'absolute',
      zIndex: 1000,
      left: 0,
      top: 'calc(50% - 16px)',
      width: theme.x8.value,
      height: theme.x8.value,
    },
    ...createViewportStyles({ touch: getTouchStyles(theme) }, theme),
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'SplitInput');
