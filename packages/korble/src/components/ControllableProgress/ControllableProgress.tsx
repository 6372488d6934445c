import clsx from 'clsx';
import { Component } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { type StylesProps, withStyles } from '../decorators/withStyles';
import { memoizeLast } from '../utils/memoizeLast';
import { styles } from './ControllableProgress.styles';
import {
  getBand,
  getDuration,
  getDynamicDrawingParams,
  getStaticParams,
  timing,
  typeMapValue,
} from './gauge';

export { typeMapValue };

export interface ControllableProgressProps extends BaseProps {
  /** Width and height in px. */
  size?: number;
  type?: keyof typeof typeMapValue | 'determinate';
  /** The fraction to show, from 0 to 1. This and the props below only apply to type "determinate". */
  value?: number;
  thickness?: number;
  color?: string;
  bgColor?: string;
}

type Props = ControllableProgressProps & StylesProps<keyof ReturnType<typeof styles>>;

interface AnimationRequest {
  value: number;
  circumference: number;
}

function readProps({ size = 20, type = 'blank', value = 0, thickness, color, bgColor }: Props) {
  return type === 'determinate'
    ? { size, type, value, thickness, color, bgColor }
    : { size, type, value: typeMapValue[type] };
}

/**
 * A circular gauge whose arc animates to each new value. The animation updates the arc's DOM element directly: while it
 * runs, renders don't set the dash styles and only queue further values.
 */
class ControllableProgress extends Component<Props> {
  private circle: SVGCircleElement | null = null;
  /** The value that is shown when no animation runs. */
  private currentValue = readProps(this.props).value;
  /** The last requested value. */
  private lastValue = this.currentValue;
  private animationGoes = false;
  private animationsQueue: AnimationRequest[] = [];

  private getStaticParams = memoizeLast(getStaticParams);
  private getDynamicDrawingParams = memoizeLast(getDynamicDrawingParams);

  private setCircle = (circle: SVGCircleElement | null): void => {
    // An animation may run for a few more frames after the element has been unmounted.
    this.circle = circle ?? this.circle;
  };

  override componentDidUpdate(): void {
    const { size, value, thickness } = readProps(this.props);
    if (value === this.lastValue) return;
    this.lastValue = value;
    this.processAnimation({ value, circumference: this.getStaticParams(size, thickness).circumference });
  }

  private processAnimation(request: AnimationRequest): void {
    if (this.animationGoes) {
      this.animationsQueue.push(request);
      return;
    }
    this.animationGoes = true;
    const restingClass = this.getRestingClass();
    const start = performance.now();
    const duration = getDuration(this.currentValue, request.value);

    const animate = (now: number): void => {
      // The timestamp of the first frame may be slightly earlier than `start`.
      const t = Math.min(Math.max((now - start) / duration, 0), 1);
      this.draw(timing(t), request);
      if (t < 1) requestAnimationFrame(animate);
      else this.finishAnimation(request.value, restingClass);
    };
    animate(start);
  }

  private finishAnimation(value: number, restingClass: string): void {
    this.currentValue = value;
    this.animationGoes = false;
    const next = this.animationsQueue.shift();
    if (next && value !== this.lastValue) {
      this.circle?.setAttribute('class', restingClass);
      this.processAnimation(next);
      return;
    }
    this.animationsQueue = [];
    // The type or colour may have changed during the animation without a change of value.
    this.circle?.setAttribute('class', this.getRestingClass());
    this.circle?.style.removeProperty('stroke');
  }

  private draw(progress: number, { value, circumference }: AnimationRequest): void {
    const { circle, currentValue } = this;
    if (!circle) return;
    const offset = (value - currentValue) * progress + currentValue;
    Object.assign(circle.style, getDynamicDrawingParams(offset, circumference));

    const { color } = readProps(this.props);
    circle.style.stroke = color ?? '';
    if (color) return;
    const { classes } = this.props;
    const band = getBand(offset);
    circle.setAttribute('class', clsx(classes.circle, band && classes[band]));
  }

  /** A "determinate" arc without `color` has the same colour as at the end of the animation. */
  private getRestingClass(): string {
    const { classes } = this.props;
    const { type, value, color } = readProps(this.props);
    const band = type === 'determinate' && !color ? getBand(value) : undefined;
    return clsx(classes.circle, classes[type], band && classes[band]);
  }

  override render() {
    const { classes } = this.props;
    const { size, type, value, thickness, color, bgColor } = readProps(this.props);
    const { strokeWidth, radius, viewBox, circumference } = this.getStaticParams(size, thickness);
    const isAnimating = this.animationGoes || value !== this.lastValue;
    const circle = { r: radius, cx: size, cy: size, fill: 'none', strokeWidth };
    const box = { width: size, height: size };
    return (
      <div
        role="progressbar"
        aria-valuenow={Math.round(value * 100)}
        {...baseProps(this.props)}
        data-test-type={type}
        className={classes.base}
        style={box}
      >
        <svg viewBox={viewBox} style={box} aria-hidden>
          <circle {...circle} stroke={bgColor} className={bgColor ? undefined : classes.substrate} />
          <circle
            {...circle}
            ref={this.setCircle}
            stroke={color}
            className={this.getRestingClass()}
            style={isAnimating ? undefined : this.getDynamicDrawingParams(value, circumference)}
          />
        </svg>
      </div>
    );
  }
}

export default withStyles(styles)(ControllableProgress);
