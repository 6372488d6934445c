import clsx from 'clsx';
import { createRef, type MouseEvent, PureComponent, type ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { CrossButton } from '../common/CrossButton';
import { type StylesProps, withStyles } from '../decorators/withStyles';
import HiddenResponsive from '../HiddenResponsive/HiddenResponsive';
import Overlay, { type OverlayProps } from '../Overlay/Overlay';
import { styles } from './Tooltip.styles';

/** Interval at which a visible tooltip checks whether the pointer is still over it, in ms. */
const checkTimeout = 100;

export interface TooltipProps
  extends BaseProps,
    Pick<
      OverlayProps,
      | 'placement'
      | 'reservePlacement'
      | 'arrow'
      | 'arrowMode'
      | 'arrowColor'
      | 'animated'
      | 'animationDuration'
    > {
  children?: ReactNode;
  /** The bubble's content. The result of a function is rendered as it is, without padding or cross. */
  overlay?: OverlayProps['children'];
  /** If set, shows or hides the bubble regardless of the pointer. */
  visible?: boolean;
  /** How long the bubble stays after the pointer has left, in ms. */
  delay?: number;
  /** How long the pointer must stay before the bubble shows, in ms. */
  delayBeforeAnimation?: number;
  showByClick?: boolean;
  onlyDesktop?: boolean;
  paddingsMode?: 'default' | 'none';
  /** Makes the bubble larger and adds a cross if there is `onClose`. */
  promo?: boolean;
  onClose?: (event: MouseEvent<HTMLElement>) => void;
  /** The element to render the bubble into. Moving the pointer onto such a bubble counts as leaving the tooltip. */
  overlayContainer?: Element | null;
  inline?: boolean;
}

type StyledTooltipProps = TooltipProps & StylesProps<keyof typeof styles>;

/** Shows a bubble next to its content. Only one tooltip is visible at a time, except for those with `visible`. */
class Tooltip extends PureComponent<StyledTooltipProps, { visible: boolean }> {
  static displayName = 'Tooltip';
  private static readonly mountedTooltips = new Set<Tooltip>();

  override state = { visible: false };

  private readonly wrapper = createRef<HTMLDivElement>();
  private readonly underlay = createRef<HTMLDivElement>();
  private enterTimer?: ReturnType<typeof setTimeout>;
  private leaveTimer?: ReturnType<typeof setTimeout>;
  private checkTimer?: ReturnType<typeof setTimeout>;

  override componentDidMount() {
    Tooltip.mountedTooltips.add(this);
    // If the bubble is visible from the start, it needs a second render, because its underlay exists only now.
    if (this.visible) this.forceUpdate();
    this.hideOtherOverlays();
  }

  override componentWillUnmount() {
    Tooltip.mountedTooltips.delete(this);
    clearTimeout(this.enterTimer);
    clearTimeout(this.checkTimer);
    this.clearLeaveTimeout();
  }

  private get isMouseInside(): boolean {
    const { current: wrapper } = this.wrapper;
    // An element that is hidden under the pointer matches :hover until the pointer moves.
    return Boolean(wrapper?.matches(':hover') && wrapper.getClientRects().length);
  }

  private get visible(): boolean {
    return this.props.visible ?? this.state.visible;
  }

  private readonly activateOverlay = () => {
    clearTimeout(this.enterTimer);
    const { delayBeforeAnimation } = this.props;
    if (delayBeforeAnimation) this.enterTimer = setTimeout(this.showOverlay, delayBeforeAnimation);
    else this.showOverlay();
  };

  private readonly onMouseLeave = () => this.hideOverlay();

  private readonly showOverlay = () => {
    this.hideOtherOverlays();
    this.clearLeaveTimeout();
    this.setState({ visible: true });
    this.checkMouse();
  };

  /** Polls, because `onMouseLeave` isn't called when the pointer moves onto a bubble in another container. */
  private checkMouse() {
    clearTimeout(this.checkTimer);
    this.checkTimer = setTimeout(() => {
      if (this.isMouseInside) this.checkMouse();
      else this.hideOverlay();
    }, checkTimeout);
  }

  private hideOverlay(force = false) {
    // The delayed end of an earlier hover must not cancel the timer of a pointer that has come back.
    if (!force || !this.state.visible) clearTimeout(this.enterTimer);
    if (!this.state.visible) return;
    if (force || !this.props.delay) {
      this.setState({ visible: false });
    } else {
      // Further calls don't postpone the first one.
      this.leaveTimer ??= setTimeout(() => {
        this.leaveTimer = undefined;
        this.hideOverlay(true);
      }, this.props.delay);
    }
  }

  private hideOtherOverlays() {
    for (const tooltip of Tooltip.mountedTooltips) {
      if (tooltip !== this) tooltip.hideOverlay(true);
    }
  }

  private clearLeaveTimeout() {
    clearTimeout(this.leaveTimer);
    this.leaveTimer = undefined;
  }

  private readonly getInnerElement = (updateSize: () => void) => {
    const { overlay, promo, onClose, paddingsMode, classes } = this.props;
    if (typeof overlay === 'function') return overlay(updateSize);
    return (
      <div
        className={clsx(
          classes.contentWrapper,
          paddingsMode === 'none' && classes.noPadding,
          promo && classes.promo,
        )}
      >
        <div className={classes.overlayContent}>{overlay}</div>
        {promo && onClose && <CrossButton className={classes.cross} testId="cross" onClick={onClose} />}
      </div>
    );
  };

  private getOverlay() {
    const { props } = this;
    const { onlyDesktop, overlayContainer } = props;
    const overlay = (
      <Overlay
        container={onlyDesktop ? undefined : overlayContainer}
        underlayElement={this.underlay.current}
        placement={props.placement ?? 'bottom'}
        reservePlacement={props.reservePlacement}
        mode={props.promo ? 'promoTooltip' : 'tooltip'}
        arrow={props.arrow}
        arrowMode={props.arrow && props.arrowMode === 'soft' ? 'soft' : 'triangle'}
        arrowColor={props.arrowColor}
        animated={props.animated}
        animationDuration={props.animationDuration}
        testId={props.testId}
      >
        {this.getInnerElement}
      </Overlay>
    );
    if (!onlyDesktop) return overlay;
    // `HiddenResponsive` must contain the bubble to hide it, so both are rendered into the container.
    const hidden = <HiddenResponsive>{overlay}</HiddenResponsive>;
    return overlayContainer ? createPortal(hidden, overlayContainer) : hidden;
  }

  override render() {
    const { classes, inline, showByClick, children } = this.props;
    return (
      <div
        {...baseProps(this.props)}
        ref={this.wrapper}
        className={clsx(classes.tooltip, inline && classes.inline)}
        onMouseEnter={this.activateOverlay}
        onMouseLeave={this.onMouseLeave}
      >
        <div
          ref={this.underlay}
          data-test-id="underlay-wrapper"
          onClick={showByClick ? this.activateOverlay : undefined}
        >
          {children}
        </div>
        {this.visible && this.getOverlay()}
      </div>
    );
  }
}

export default withStyles(styles)(Tooltip);
