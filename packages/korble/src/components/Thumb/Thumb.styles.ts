/*
 * Lays out a card of fixed size: a header strip, a content area whose height depends on the mode,
 * and a footer that fades in over the lower edge. The sizes of the parts are derived from the
 * card's size and the theme, so a change of either moves them together.
 */
import { border } from '../theme/mixins';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * Plain numbers, so that `height - 2` can be computed here; inside a `calc()` string the unit must
 * be added.
 */
const width = 232;
const height = 174;

export const styles = (theme: ResolvedTheme) => {
  const stripHeight = `calc(11 * ${theme.x1.value})`;
  const borderRadius = theme.sizeBorderRadiusPaper.auto.value;
  // Has no `calc()` of its own, because the rules below put it into theirs. With `x3` of 12px and
  // a line of 18px it is 174 - 24 - 18 = 132px.
  const contentHeight = `${height}px - 2 * ${theme.x3.value} - ${theme.fontFootnote.auto.lineHeight.value}`;
  // The footer's gradient names it twice. The first of these stops has no position and so falls
  // midway between 0 and 90%: the strip reaches the colour at 45% of its height and keeps it from
  // there down.
  const background = theme.colorBackgroundContent.hover.value;
  // Invisible until the hover rule of `thumb` sets the opacity to 1. That rule refers to `$hover`
  // too, which is why the empty `hover` rule exists.
  const footerBase = {
    opacity: 0,
    transition: `opacity ${theme.animationDurationS.value} ${theme.animationEasingDefault.value}`,
  };
  return {
    thumb: {
      ...border(theme),
      position: 'relative',
      display: 'flex',
      flexDirection: 'column',
      boxSizing: 'border-box',
      width,
      height,
      borderRadius,
      background: theme.colorBackgroundSecondaryAlpha.normal.value,
      color: theme.colorTextSecondary.normal.value,
      cursor: 'pointer',
      '&:hover $footerBase, &$hover $footerBase': { opacity: 1 },
    },
    hover: {},
    header: { width, height: stripHeight },
    headerPreviewFull: { position: 'absolute' },
    wrapperBg: { height: `calc(${height}px - ${theme.x05.value})`, overflow: 'hidden', borderRadius },
    preview: {
      height: `calc(${contentHeight} - 2px)`,
      margin: `0 ${theme.x3.value}`,
      overflow: 'hidden',
    },
    previewFull: { width: '100%', height: height - 2, overflow: 'hidden', borderRadius },
    noPreview: {
      display: 'flex',
      justifyContent: 'center',
      height: `calc(${contentHeight})`,
      overflow: 'hidden',
    },
    image: {
      width: '100%',
      height: '100%',
      backgroundSize: 'cover',
      backgroundRepeat: 'no-repeat',
    },
    footerBase,
    footerNormal: {
      position: 'absolute',
      bottom: 0,
      display: 'flex',
      justifyContent: 'space-between',
      // Text is readable only in the lower part of the strip, which isn't transparent.
      alignItems: 'flex-end',
      boxSizing: 'border-box',
      width: '100%',
      height: stripHeight,
      padding: `0 ${theme.x3.value} ${theme.x2.value}`,
      overflow: 'hidden',
      borderRadius,
      background: `linear-gradient(to bottom, rgba(255, 255, 255, 0), ${background}, ${background} 90%)`,
    },
    textContainer: { maxWidth: width, overflow: 'hidden', overflowWrap: 'break-word' },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'Thumb');
