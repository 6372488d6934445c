import clsx from 'clsx';
import { type MouseEvent, type PointerEvent, type ReactNode, useId, useRef } from 'react';
import { createPortal } from 'react-dom';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { handleEvent } from '../assets/handleEvent';
import { createViewportClasses } from '../assets/viewportStylesHelper';
import { DialogTitleContext } from '../Modal/DialogTitleContext';
import { type ModalOptions, useModal } from '../Modal/useModal';
import { useResponsive } from '../theming/contexts';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Popup.styles';

const OVERFLOW_CLASSES = {
  true: 'overflowVisible',
  desktopS: 'overflowVisibleDesktop',
  desktop: 'overflowVisibleDesktop',
  touch: 'overflowVisibleMobile',
  mobile: 'overflowVisibleMobile',
} as const;

export interface PopupProps extends BaseProps, Omit<ModalOptions, 'containerClassName'> {
  /** Dims the page. True by default. */
  backdrop?: boolean;
  /** Calls `onHide` on a click on the backdrop. */
  closeByBackdropClick?: boolean;
  onBackdropClick?: (event: MouseEvent<HTMLElement>) => void;
  /** Used if `onEscapeKeyDown` is absent. Despite its name it is called on keydown. */
  onEscapeKeyUp?: (event: KeyboardEvent) => void;
  width?: string | number;
  height?: string | number;
  /** Lets the content overflow the popup instead of scrolling, on all screens or only on some. */
  overflowVisible?: boolean | 'desktopS' | 'desktop' | 'touch' | 'mobile';
  /** Leaves room for the header of a portal. */
  portalHeaderMode?: boolean;
  children?: ReactNode;
  classes?: ClassOverrides;
}

/** A dialog above the page. It is controlled: only `show` hides it. */
export default function Popup(props: PopupProps) {
  const { testId, width, height, overflowVisible, closeByBackdropClick, onBackdropClick, onHide } = props;
  const hasBackdrop = props.backdrop !== false;
  const classes = useStyles(props);
  const responsive = useResponsive();
  const titleId = useId();
  const surface = useRef<HTMLDivElement>(null);
  /**
   * Whether the last press was next to the surface. The click doesn't tell, because browsers may dispatch a tap to the
   * nearest clickable element.
   */
  const isPressOutside = useRef(false);
  const { container, dialog } = useModal({
    ...props,
    containerClassName: classes.container,
    onEscapeKeyDown: props.onEscapeKeyDown ?? props.onEscapeKeyUp,
  });
  if (!container) return null;

  const handlePointerDown = ({ clientX, clientY }: PointerEvent) => {
    const { left, right, top, bottom } = surface.current!.getBoundingClientRect();
    isPressOutside.current = clientX < left || clientX > right || clientY < top || clientY > bottom;
  };
  const handleBackdropClick = (event: MouseEvent<HTMLElement>) => {
    if (event.detail > 0 && !isPressOutside.current) return;
    handleEvent(onBackdropClick, event);
    if (closeByBackdropClick) handleEvent(onHide);
  };
  const handleClick = (event: MouseEvent<HTMLElement>) => {
    const isBackdropClick = hasBackdrop && closeByBackdropClick && !overflowVisible && isPressOutside.current;
    // Excludes clicks by keyboard and those that React propagates from portals opened inside the popup.
    const isOwnPointerClick = event.detail > 0 && event.currentTarget.contains(event.target as Node);
    if (!isBackdropClick || !isOwnPointerClick) return;
    event.preventDefault();
    event.stopPropagation();
    handleBackdropClick(event);
  };
  const overflowClass = overflowVisible && classes[OVERFLOW_CLASSES[`${overflowVisible}`]];
  const surfaceClassName = clsx(
    classes.wrapper,
    overflowClass,
    props.portalHeaderMode && classes.portalHeaderMode,
    createViewportClasses({ classes, responsive }),
  );

  // biome-ignore lint/a11y/noNoninteractiveTabindex: keeps Tab in the page, since focus can't return from outside
  const focusGuard = props.enforceFocus && <div tabIndex={0} />;

  return createPortal(
    <div
      className={classes.flexContainer}
      data-test-id={testId && `${testId}-wrapper`}
      onPointerDownCapture={handlePointerDown}
      onClickCapture={handleClick}
    >
      {hasBackdrop && <div className={classes.background} onClick={handleBackdropClick} />}
      {focusGuard}
      <div
        ref={dialog}
        className={classes.dialog}
        role="dialog"
        aria-modal
        aria-labelledby={titleId}
        aria-label={props.title}
        tabIndex={-1}
      >
        <div
          {...baseProps(props)}
          ref={surface}
          role="document"
          data-test-id={testId || 'popup-wrapper'}
          className={surfaceClassName}
          style={{ width: width || undefined, height: height || undefined }}
        >
          <DialogTitleContext value={titleId}>{props.children}</DialogTitleContext>
        </div>
      </div>
      {focusGuard}
    </div>,
    container,
  );
}
