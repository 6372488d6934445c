/*
 * Turns the arrow's mode and the overlay's final placement into classes, a coloured border and,
 * for soft and corner arrows, a picture. The side, the first word of the placement, decides
 * whether the arrow points sideways. Corner placements get their picture in either mode. The
 * overlay shifts the element through `ref` after measuring, so no margins are set inline here.
 */
import clsx from 'clsx';
import { type Ref, useMemo } from 'react';
import { fillIcon } from '../helpers/fillIcon';
import Icon from '../Icon/Icon';
import arrow from '../pictures/arrow';
import arrowPartLeft from '../pictures/arrow_part_left';
import arrowPartRight from '../pictures/arrow_part_right';
import { useTheme } from '../theming/contexts';
import { upperCaseFirst } from '../utils/upperCaseFirst';
import { useStyles } from './OverlayArrow.styles';
import { isCornerDirection, type Placement, withoutCorner } from './placement';

export type ArrowMode = 'triangle' | 'soft';

export interface OverlayArrowProps {
  arrowMode: ArrowMode;
  placement: Placement | undefined;
  /** By default the colour of the overlay's surface. */
  arrowColor?: string;
  ref?: Ref<HTMLDivElement>;
}

const cornerPictures = {
  topLeftCorner: arrowPartLeft,
  topRightCorner: arrowPartRight,
  bottomLeftCorner: arrowPartRight,
  bottomRightCorner: arrowPartLeft,
  leftTopCorner: arrowPartRight,
  rightTopCorner: arrowPartLeft,
};

/** The arrow between an overlay and its underlay. */
export function OverlayArrow({ arrowMode, placement, arrowColor, ref }: OverlayArrowProps) {
  // Typed as a plain record because the class names are put together at run time.
  const classes: Readonly<Record<string, string>> = useStyles();
  const surfaceColor = useTheme().colorBackgroundModal.normal.value;
  const color = arrowColor ?? surfaceColor;

  /** The side of the underlay on which the overlay is placed. */
  const side = placement?.match(/^[a-z]+/)?.[0];
  const isHorizontal = side === 'left' || side === 'right';
  const isCorner = isCornerDirection(placement);
  const isSoft = arrowMode === 'soft' && !isCorner;
  const isUprightTriangle = arrowMode === 'triangle' && (isCorner || !isHorizontal);
  // An upright triangle is coloured at the bottom even above the underlay, where its class turns
  // it over. A sideways one uses the border named after its side, so `left` colours `borderLeft`.
  const coloredBorder = isUprightTriangle ? 'bottom' : isHorizontal && side;

  const picture = isCorner ? cornerPictures[placement] : isSoft && arrow;
  // For a plain triangle `picture` is `false`, and no icon is rendered.
  const paintedPicture = useMemo(() => picture && fillIcon(picture, { fill: color }), [picture, color]);
  // `getClass('bottom', 'Soft')` looks up `overlayArrowSoftBottom`. There is no such rule for
  // `top`, so `clsx` skips the `undefined` and the picture stays unrotated.
  const getClass = (name = '', kind = '') => classes[`overlayArrow${kind}${upperCaseFirst(name)}`];

  return (
    <div
      ref={ref}
      data-test-id={`overlay-arrow${isSoft ? '-soft' : ''}${isCorner ? '-corner' : ''}`}
      className={clsx(
        classes.overlayArrow,
        isHorizontal && getClass(side),
        getClass(withoutCorner(placement)),
        isUprightTriangle && classes.overlayArrowStraight,
        isSoft && [classes.overlayArrowSoft, getClass(side, 'Soft')],
        isCorner && [classes.overlayArrowCorner, getClass(placement)],
      )}
      style={
        coloredBorder
          ? {
              [`border${upperCaseFirst(coloredBorder)}Color`]: color,
              ...(arrowMode === 'soft' && { [`border${upperCaseFirst(coloredBorder)}Width`]: 0 }),
            }
          : undefined
      }
      ie-style={`fill: ${color};${coloredBorder ? `border-${coloredBorder}-color: ${color};` : ''}`}
    >
      {paintedPicture && <Icon icon={paintedPicture} />}
    </div>
  );
}
