/*
 * Draws the arrow and attaches it to an edge of the overlay. A triangle is made of one coloured
 * border and two transparent ones around an empty box, while soft and corner arrows drop the
 * borders and show a rotated picture. `OverlayArrow` puts the class names together from the
 * placement and applies several at once, so the names have to match and later rules have to
 * override earlier ones.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/** Thickness of the corner arrows, in px. */
const sizePromoArrowHeight = 10;

/** The arrow is an element of size 0 at an edge of the overlay. Only its borders or its picture are visible. */
export const styles = (theme: ResolvedTheme) => {
  const side = `${theme.sizeArrowHeight.auto.value} solid ${theme.colorBackgroundModal.normal.value}`;
  // Each slope is half the arrow's width: a 12px arrow gets 6px on both sides of its tip.
  const slope = `calc(${theme.sizeArrowWidth.auto.value} / 2) solid transparent`;
  // Moving the soft picture left by this length centres it on the element: in the tests it is 80px
  // wide, 40px to either side.
  const promoWidth = theme.sizeArrowPromo.auto.value;
  // The element has no size, so a picture turns around a single point. For `topLeftCorner`, 270
  // degrees lay it along the bottom edge but still inside the overlay, and the negative margin
  // pushes it out by its thickness.
  return {
    overlayArrow: { position: 'absolute', width: 0, height: 0, background: 'transparent' },

    overlayArrowStraight: { borderBottom: side, borderLeft: slope, borderRight: slope },
    overlayArrowBottom: { top: 0, left: '50%', transform: 'translate(-50%, -100%)' },
    overlayArrowBottomLeft: { top: 0, left: 0, transform: 'translateY(-100%)' },
    overlayArrowBottomRight: { top: 0, right: 0, transform: 'translateY(-100%)' },
    overlayArrowTop: { bottom: 0, left: '50%', transform: 'translate(-50%, 100%) rotate(180deg)' },
    overlayArrowTopLeft: { bottom: 0, left: 0, transform: 'translateY(100%) rotate(180deg)' },
    overlayArrowTopRight: { bottom: 0, right: 0, transform: 'translateY(100%) rotate(180deg)' },
    overlayArrowLeft: {
      top: '50%',
      right: 0,
      transform: 'translate(100%, -50%)',
      borderLeft: side,
      borderTop: slope,
      borderBottom: slope,
    },
    overlayArrowLeftTop: { top: 0, transform: 'translateX(100%)' },
    overlayArrowRight: {
      top: '50%',
      left: 0,
      transform: 'translate(-100%, -50%)',
      borderRight: side,
      borderTop: slope,
      borderBottom: slope,
    },
    overlayArrowRightTop: { top: 0, transform: 'translateX(-100%)' },

    overlayArrowSoft: {
      border: 0,
      transform: 'none',
      '& svg': { position: 'absolute', top: 0, left: `calc(-1 * ${promoWidth})` },
    },
    overlayArrowSoftBottom: { transform: 'rotate(180deg)' },
    overlayArrowSoftLeft: { transform: 'rotate(270deg)' },
    overlayArrowSoftRight: { transform: 'rotate(90deg)' },

    overlayArrowCorner: { border: 0, '& svg': { position: 'absolute', top: 0, left: 0 } },
    overlayArrowTopLeftCorner: { transform: 'rotate(270deg)', marginBottom: -sizePromoArrowHeight },
    overlayArrowTopRightCorner: {
      transform: 'rotate(270deg)',
      marginBottom: -sizePromoArrowHeight,
      marginRight: promoWidth,
    },
    overlayArrowBottomLeftCorner: {
      transform: 'rotate(90deg)',
      marginTop: -sizePromoArrowHeight,
      marginLeft: promoWidth,
    },
    overlayArrowBottomRightCorner: { transform: 'rotate(90deg)', marginTop: -sizePromoArrowHeight },
    overlayArrowLeftTopCorner: {
      transform: 'rotate(180deg)',
      marginRight: -sizePromoArrowHeight,
      marginTop: promoWidth,
    },
    overlayArrowRightTopCorner: { transform: 'none', marginLeft: -sizePromoArrowHeight },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'OverlayArrow');
