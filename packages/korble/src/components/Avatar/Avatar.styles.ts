/*
 * Defines the box of an avatar, the layers in it and the modifiers that `Avatar` adds for its
 * flags. The `avatar` class has the medium size, and the modifiers override it. They have the same
 * specificity, so their order decides: `huge` beats `tiny`, and `fluid` beats both.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * Equal sides turn the radius of 100% into a circle instead of an ellipse.
 */
const square = (side: string) => ({ width: side, height: side });

/**
 * `position: relative` makes the avatar the frame for its overlay and icon, and `overflow: hidden`
 * clips the picture to the circle. The icon is centred by `inset` and `margin`, independently of
 * line height. The font size of 0 is inherited, so text inside needs its own.
 */
export const styles = (theme: ResolvedTheme) =>
  ({
    avatar: {
      fontSize: 0,
      display: 'inline-block',
      position: 'relative',
      borderRadius: '100%',
      overflow: 'hidden',
      ...square(theme.sizeAvatarM.auto.value),
      background: theme.colorBackgroundSecondaryAlpha.normal.value,
      // For icons without a colour of their own.
      fill: theme.colorTextPrimary.normal.value,
      // Not laid out inline, because lines get taller with large text.
      '& > img': { display: 'block' },
      '& > svg': { position: 'absolute', inset: 0, margin: 'auto' },
    },
    overlay: {
      position: 'absolute',
      top: 0,
      left: 0,
      display: 'flex',
      alignItems: 'center',
      justifyContent: 'center',
      width: '100%',
      height: '100%',
      borderRadius: '100%',
      background: theme.colorAvatarOverlay.normal.value,
    },
    success: { background: theme.colorBackgroundPositive.normal.value },
    warning: { background: theme.colorBackgroundNegative.normal.value },
    tiny: square(theme.sizeAvatarXS.auto.value),
    small: square(theme.sizeAvatarS.auto.value),
    large: square(theme.sizeAvatarL.auto.value),
    huge: square(theme.sizeAvatarXL.auto.value),
    square: { borderRadius: 0 },
    /** For the picture in the avatar as well as for an avatar that fills its parent. */
    fluid: { width: '100%', height: '100%' },
    inner: {
      display: 'flex',
      alignItems: 'center',
      justifyContent: 'center',
      height: '100%',
      lineHeight: 'normal',
    },
    bordered: { border: `${theme.x05.value} solid ${theme.colorBackgroundContent.normal.value}` },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Avatar');
