/*
 * Styles the closed select: its text, arrow and the invisible input that holds the focus. Several
 * rules are empty and exist so that other selectors can refer to them, which is how the variants
 * combine.
 */
import { focusOutline } from '../assets/focusOutline';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';
import { arrowRoom, arrowStyles } from './arrow.styles';

/**
 * Undoes the clipping of `value`, so long text wraps instead of ending in an ellipsis.
 */
const unclipped = { overflow: 'visible', whiteSpace: 'normal' } as const;

/**
 * Height and padding apply to controls that are not links, with separate values for `secondary`.
 * An inline control wraps its text unless `overflowEllipsis` is set. The input is transparent and
 * has no height, so the focus outline is drawn by a pseudo-element of the value next to it. As
 * `value` itself is not positioned, that outline spans the whole control, arrow included. The `+`
 * selector needs the value directly after the input.
 */
export const styles = (theme: ResolvedTheme) =>
  ({
    wrapper: { position: 'relative', color: theme.colorTextPrimary.normal.value },
    control: {
      position: 'relative',
      display: 'flex',
      alignItems: 'center',
      cursor: 'pointer',
      '&:not($link):not($secondary)': {
        // Less the frame's borders, which count towards the total height.
        minHeight: `calc(${theme.sizeButtonMediumHeight.auto.value} - 2px)`,
        padding: `0 ${arrowRoom(theme)} 0 ${theme.sizeFieldHorizontalPadding.auto.value}`,
        borderRadius: theme.sizeBorderRadius.auto.value,
        '&$small': { minHeight: theme.x6.value },
      },
      '&$secondary:not($link)': { minHeight: 24, padding: '0 23px 0 8px' },
    },
    value: { flexGrow: 1, overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' },
    small: {},
    inline: { '&:not($overflowEllipsis) $value': unclipped },
    link: { '& $value': { ...unclipped, textDecoration: 'underline' } },
    secondary: {},
    overflowEllipsis: {},
    /** Without a frame that shows the focus, the control has an outline. */
    frameless: {
      '& $input:focus-visible + $value::after': {
        ...focusOutline(theme),
        content: '""',
        position: 'absolute',
        inset: 0,
        pointerEvents: 'none',
      },
      '&$link $input:focus-visible + $value::after': { outlineOffset: 1 },
    },
    arrow: arrowStyles(theme),
    /** Receives the focus and the keyboard events. */
    input: {
      position: 'absolute',
      top: 0,
      left: 0,
      width: '100%',
      height: 0,
      padding: 0,
      border: 'none',
      outline: 'none',
      opacity: 0,
    },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'DesktopSelect');
