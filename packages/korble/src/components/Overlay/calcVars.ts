/*
 * Turns theme sizes into the px distances that the position calculations take. A soft arrow takes
 * precedence over a plain one, and without either only the gap remains.
 */
import { isCSSvarsSupported } from '../helpers/supportCssVars';
import type { KitTheme } from '../theme';
import type { Distances } from './adjustPositionUtils';
import { isCornerDirection, type Placement } from './placement';

interface CalcVarsOptions {
  theme: KitTheme;
  arrow: boolean;
  softArrow: boolean;
  placement: Placement | undefined;
  /** Converts a CSS length to px. */
  calculateSize: (length: string) => number;
}

interface SizeToken {
  regular: { value: string };
  compact?: { value: string };
}

/**
 * The compact value wins over the regular one; the literal length replaces both where CSS
 * variables are unsupported.
 */
const getLength = (token: SizeToken, withoutVars: string): string =>
  isCSSvarsSupported() ? (token.compact ?? token.regular).value : withoutVars;

/** Returns the distances between underlay, overlay and arrow, which depend on the kind of arrow. */
export function calcVars({ theme, arrow, softArrow, placement, calculateSize }: CalcVarsOptions): Distances {
  if (!arrow && !softArrow) {
    const distance = calculateSize(getLength(theme.sizeTooltipMargin, '8px'));
    return { distance, overlayOffset: 0, arrowOverlayOffset: 0 };
  }
  const padding = calculateSize(getLength(theme.sizeArrowPadding, '12px'));
  if (!softArrow) return { distance: padding, overlayOffset: padding, arrowOverlayOffset: padding };
  // The negative offset moves the overlay inwards: with a padding of 12, a "topLeftCorner" overlay
  // starts 6 px to the right of the underlay's left edge.
  if (isCornerDirection(placement)) {
    return { distance: padding, overlayOffset: -padding / 2, arrowOverlayOffset: -padding / 2 };
  }
  // With 40px and 12px the overlay extends 52 px beyond the underlay's edge, and the arrow offset
  // is 60.
  const arrowWidth = calculateSize(getLength(theme.sizeArrowPromo, '40px'));
  return { distance: padding, overlayOffset: arrowWidth + padding, arrowOverlayOffset: arrowWidth * 1.5 };
}
