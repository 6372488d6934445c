/*
 * Builds the panel's style sheet from theme sizes. Base rules come first and the viewport rules
 * last, so that the touch rules can override them. `$name` in a selector refers to another class
 * of the same sheet, which is how the state of the panel's root reaches its header and cross. The
 * empty classes have no look of their own but must stay, because touch selectors refer to them.
 */
import { createViewportStyles } from '../assets/viewportStylesHelper';
import { border } from '../theme/mixins';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * Used for popups on all screens and for each panel on touch screens.
 */
const noFrame = { border: 'none', boxShadow: 'none' } as const;
const centred = { marginLeft: 'auto', marginRight: 'auto' } as const;

export const styles = (theme: ResolvedTheme) => {
  const padding = theme.sizePopupBasePadding.auto.value;
  // Kept in parentheses without `calc`, so that it can be used alone or inside a larger
  // expression. With a padding of 32px and an `x1` of 4px the normal cross gets 28px, the small
  // one 14px.
  const crossMargin = `(${padding} - ${theme.x1.value})`;
  // Each size serves twice: as the maximum width by default, and as the width itself with
  // `exact-size`, where the maximum becomes 100%.
  const small = theme.sizePopupSmall.auto.value;
  const normal = theme.sizePopupMedium.auto.value;
  const large = theme.sizePopupLarge.auto.value;
  return {
    panel: {
      ...border(theme),
      position: 'relative',
      display: 'block',
      boxSizing: 'border-box',
      width: '100%',
      minWidth: 288,
      borderRadius: theme.sizeBorderRadiusPaper.auto.value,
      background: theme.colorBackgroundModal.normal.value,
      boxShadow: theme.elevation1.value,
    },
    marginAuto: centred,
    small: { maxWidth: small },
    normal: { maxWidth: normal },
    large: { maxWidth: large },
    infinity: { maxWidth: 'none' },
    /** On narrower screens the panel shrinks to fit. */
    'exact-size': {
      '&:not($infinity)': { maxWidth: '100%' },
      '&$small': { width: small },
      '&$normal': { width: normal },
      '&$large': { width: large },
    },
    popup: noFrame,
    promo: { textAlign: 'center' },
    wrapper: { padding: `${theme.sizePopupHeaderPadding.auto.value} ${padding} ${padding}` },
    headerWrapper: { paddingBottom: theme.x2.value, overflowWrap: 'break-word' },
    crossWrapp: { '& $headerWrapper': { paddingRight: theme.sizeIconUI.auto.value } },
    mobileCrossWrapp: {},
    controlsWrapper: { paddingTop: padding },
    cross: {
      float: 'right',
      margin: `calc${crossMargin} calc${crossMargin} 0 0`,
    },
    'cross-small': { marginTop: `calc(${crossMargin} / 2)`, marginRight: `calc(${crossMargin} / 2)` },
    mobileCross: {},
    plug: { float: 'left', width: 52, height: 56 },
    ...createViewportStyles(
      {
        touch: {
          ...noFrame,
          ...centred,
          '& $cross:not($mobileCross)': { display: 'none' },
          '& $plug': { display: 'none' },
          '& $headerWrapper': { paddingBottom: theme.x1.value, paddingRight: 0 },
          '&$mobileCrossWrapp $headerWrapper': { paddingRight: theme.sizeIconUI.regular.value },
          '&$small:not($popup):not($exact-size)': { maxWidth: 768 },
          '&$popup': { minWidth: `calc(320px - 2 * ${theme.x2.value})` },
        },
      },
      theme,
    ),
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'Panel');
