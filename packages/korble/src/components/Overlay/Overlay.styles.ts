/*
 * Styles for the overlay's size and stacking, its scale-in animation and its scrolling content.
 * The component builds the animation's name from `overlayScaling-` and the final placement, so the
 * keyframes have to keep the names of the placements they serve.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';
import { customScroll } from '../utils/customScroll';
import { windowPadding } from './adjustPositionUtils';

/**
 * The origin is the middle of the edge facing the underlay, so the overlay grows out of it. For
 * `bottom` that is the top edge, `50% 0`.
 */
const scaleFrom = (transformOrigin: string) => ({
  from: { transform: 'scale(0)', transformOrigin },
  to: { transform: 'scale(1)', transformOrigin },
});

/**
 * `maxWidth` leaves `windowPadding` free on both sides; positioning may set a smaller limit
 * inline.
 */
export const styles = (theme: ResolvedTheme) =>
  ({
    /** As wide as its content, up to the window's width, even if the containing element is narrower. */
    overlay: {
      position: 'absolute',
      top: 0,
      left: 0,
      zIndex: 100000,
      width: 'max-content',
      minWidth: 'min-content',
      maxWidth: `calc(100vw - ${2 * windowPadding}px)`,
      cursor: 'default',
    },
    animated: { animationTimingFunction: theme.animationEasingDefault.value },
    animationDurationS: { animationDuration: theme.animationDurationS.value },
    animationDurationM: { animationDuration: theme.animationDurationM.value },
    animationDurationL: { animationDuration: theme.animationDurationL.value },
    customScroll: customScroll(theme).scroll,
    autoOverflow: { overflow: 'auto' },
    inheritBorder: { borderRadius: 'inherit' },
    measure: { position: 'absolute', display: 'none' },
    '@keyframes overlayScaling-bottom': scaleFrom('50% 0'),
    '@keyframes overlayScaling-top': scaleFrom('50% 100%'),
    '@keyframes overlayScaling-right': scaleFrom('0 50%'),
    '@keyframes overlayScaling-left': scaleFrom('100% 50%'),
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Overlay');
