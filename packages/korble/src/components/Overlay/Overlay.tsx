import clsx from 'clsx';
import {
  type ReactNode,
  type RefObject,
  useCallback,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { functionalProp } from '../assets/baseProps';
import { getCssWidth } from '../helpers/getCssWidth';
import { useTheme } from '../theming/contexts';
import type { ClassOverrides } from '../theming/styleTypes';
import {
  type AdjustResult,
  adjust,
  adjustMaxHeight,
  type CustomXY,
  getMaxWidth,
} from './adjustPositionUtils';
import { calcVars } from './calcVars';
import { useStyles } from './Overlay.styles';
import { type ArrowMode, OverlayArrow } from './OverlayArrow';
import Paper, { type PaperCorner, type PaperProps } from './Paper';
import { type CornerPlacement, isCornerDirection, isPrimaryDirection, type Placement } from './placement';

export type OverlayRef = ((element: HTMLDivElement | null) => void) | RefObject<HTMLDivElement | null>;

export type AnimationDuration = 'animationDurationS' | 'animationDurationM' | 'animationDurationL';

export interface OverlayProps {
  placement?: Placement;
  /** Used if the overlay doesn't fit beside or below its underlay. Ignored for "bottomLeft" and "customXY". */
  reservePlacement?: Placement;
  /** The element to place the overlay next to. Without it, it stays at the top left of its positioned ancestor. */
  underlayElement?: Element | null;
  /** The element to render the overlay into. */
  container?: Element | null;
  /** Keeps the overlay inside the window's height; longer content scrolls. */
  autoOverflow?: boolean;
  minHeight?: number;
  customXY?: CustomXY;
  /** Repositions the overlay whenever its owner renders, not only when `placement` changes. */
  alwaysAdjust?: boolean;
  mode?: PaperProps['mode'];
  arrow?: boolean;
  arrowMode?: ArrowMode;
  arrowColor?: string;
  /** Scales the overlay up from its underlay on opening. Works only with centred placements. */
  animated?: boolean;
  animationDuration?: AnimationDuration;
  customScroll?: boolean;
  forwardRef?: OverlayRef;
  testId?: string;
  /** A function gets a callback that repositions the overlay. Call it when the content changes its size. */
  children?: ReactNode | ((updateSize: () => void) => ReactNode);
  classes?: ClassOverrides;
}

/** The corner at which a corner arrow is attached. It isn't rounded. */
export const RightAngle: Readonly<Record<CornerPlacement, PaperCorner>> = {
  topLeftCorner: 'bottomLeft',
  topRightCorner: 'bottomRight',
  leftTopCorner: 'topRight',
  rightTopCorner: 'topLeft',
  bottomLeftCorner: 'topLeft',
  bottomRightCorner: 'topRight',
};

function moveArrow({ style }: HTMLElement, { placement, arrowTop, arrowLeft }: AdjustResult): void {
  // The margins of a corner arrow are set by its class.
  const px = (length: number) => (isCornerDirection(placement) ? '' : `${Math.round(length)}px`);
  style.marginLeft = px(arrowLeft > 0 ? arrowLeft : 0);
  style.marginRight = px(arrowLeft > 0 ? 0 : -arrowLeft);
  style.marginTop = px(arrowTop);
}

/** Floating content next to an element. It isn't repositioned on scroll. */
export default function Overlay(props: OverlayProps) {
  const { placement, underlayElement, alwaysAdjust, forwardRef, arrowMode = 'triangle' } = props;
  const classes = useStyles(props);
  const theme = useTheme();
  const root = useRef<HTMLDivElement>(null);
  const scrollingWrapper = useRef<HTMLDivElement>(null);
  const measure = useRef<HTMLDivElement>(null);
  const arrow = useRef<HTMLDivElement>(null);
  const [updates, updateSize] = useReducer((count: number) => count + 1, 0);
  /** The placement to try first: `placement`, or the reserve placement after `adjust` has set `needRecalcRect`. */
  const firstPlacement = useRef(placement);
  const [surfacePlacement, setSurfacePlacement] = useState(placement);
  const [finalPlacement, setFinalPlacement] = useState(placement);

  const updatePosition = () => {
    if (!underlayElement || !root.current || !scrollingWrapper.current) return;
    const { style } = root.current;
    const first = firstPlacement.current;
    const distances = calcVars({
      theme,
      arrow: Boolean(props.arrow),
      softArrow: arrowMode === 'soft',
      placement: first,
      calculateSize: (widthCalc) => getCssWidth({ element: measure.current!, widthCalc }) || 0,
    });

    style.left = '0';
    style.top = '0';
    style.maxWidth = '';
    // The scale-in animation would distort the measurement. A duration of 0 shows its end; when the duration is reset
    // below, the animation continues where it was.
    style.animationDuration = '0s';
    const underlayRect = underlayElement.getBoundingClientRect();
    if (props.autoOverflow) {
      const maxHeight = adjustMaxHeight(first, { underlayRect, ...distances }, props.minHeight);
      // If the underlay is outside the window, there is no sensible limit.
      scrollingWrapper.current.style.maxHeight = maxHeight < 0 ? '' : `${maxHeight}px`;
    }
    const measureOverlay = () => ({
      underlayRect,
      overlayRect: root.current!.getBoundingClientRect(),
      ...distances,
    });

    const options = measureOverlay();
    let result = adjust(first, options, props);
    if (result.needRecalcRect) {
      firstPlacement.current = result.placement;
      updatePosition();
      return;
    }
    const maxWidth = getMaxWidth(result, options);
    if (options.overlayRect.width > maxWidth) {
      // The text wraps at the maximum width, so the overlay has another size now.
      style.maxWidth = `${maxWidth}px`;
      result = adjust(result.placement, measureOverlay(), { ...props, reservePlacement: undefined });
    }
    style.animationDuration = '';
    style.left = `${Math.round(result.left)}px`;
    style.top = `${Math.round(result.top)}px`;
    if (arrow.current) moveArrow(arrow.current, result);
    setSurfacePlacement(first);
    setFinalPlacement(result.placement);
  };

  // The props object changes only when the owner renders, not when the overlay's own state changes.
  const adjustTrigger = alwaysAdjust && props;

  useLayoutEffect(() => {
    firstPlacement.current = placement;
  }, [placement, adjustTrigger]);

  useLayoutEffect(updatePosition, [placement, adjustTrigger, underlayElement, updates]);

  useLayoutEffect(() => {
    window.addEventListener('resize', updateSize);
    return () => window.removeEventListener('resize', updateSize);
  }, []);

  const setRoot = useCallback(
    (element: HTMLDivElement | null) => {
      root.current = element;
      if (typeof forwardRef === 'function') forwardRef(element);
      else if (forwardRef) forwardRef.current = element;
    },
    [forwardRef],
  );

  const isAnimated = props.animated && isPrimaryDirection(finalPlacement);
  const overlay = (
    <div
      ref={setRoot}
      data-test-id="overlay"
      className={clsx(
        classes.overlay,
        isAnimated && [classes.animated, classes[props.animationDuration ?? 'animationDurationL']],
      )}
      style={{ animationName: isAnimated ? `overlayScaling-${finalPlacement}` : undefined }}
    >
      <Paper
        testId={props.testId}
        mode={props.mode}
        rightAngle={isCornerDirection(surfacePlacement) ? [RightAngle[surfacePlacement]] : undefined}
      >
        <div
          ref={scrollingWrapper}
          className={clsx(
            props.customScroll && classes.customScroll,
            props.autoOverflow && classes.autoOverflow,
            isCornerDirection(finalPlacement) && classes.inheritBorder,
          )}
        >
          {functionalProp(props.children, updateSize)}
        </div>
      </Paper>
      {props.arrow && (
        <OverlayArrow
          ref={arrow}
          arrowMode={arrowMode}
          arrowColor={props.arrowColor}
          placement={finalPlacement}
        />
      )}
      <div ref={measure} className={classes.measure} ie-style="true" />
    </div>
  );
  return props.container ? createPortal(overlay, props.container) : overlay;
}
