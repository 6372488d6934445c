import closeBig from '@tessaly/icons/src/quillon/actions/close_big';
import clsx from 'clsx';
import { type MouseEvent, type ReactNode, use, useRef } from 'react';
import { type BaseProps, baseProps, noop } from '../assets/baseProps';
import { modsClassName } from '../assets/modsClassName';
import { createViewportClasses } from '../assets/viewportStylesHelper';
import { CrossButton } from '../common/CrossButton';
import Hr from '../Hr/Hr';
import { useOnESC } from '../hooks/useOnESC';
import { DialogTitleContext } from '../Modal/DialogTitleContext';
import Text from '../Text/Text';
import { useResponsive } from '../theming/contexts';
import type { ClassOverrides } from '../theming/styleTypes';
import { isResponsiveMode } from '../utils/isResponsiveMode';
import { useStyles } from './Panel.styles';
import { useResizeHeight } from './useResizeHeight';

export interface PanelProps extends BaseProps {
  /** A string is rendered as a heading. */
  header?: ReactNode;
  /** Rendered instead of the children. */
  content?: ReactNode;
  children?: ReactNode;
  /** A row below the content. */
  controls?: ReactNode;
  /** Draws a line above the controls: true or "touch" on all screens, other viewport names only on wide ones. */
  controlsLine?: boolean | string;
  /** Shows a cross. */
  closable?: boolean;
  /** Makes the panel the body of a popup: without border and shadow, but with a cross. */
  popup?: boolean;
  /** Hides the cross, even with `closable` or `popup`. */
  modal?: boolean;
  promo?: boolean;
  /** Called on a click on the cross and, unless `closeByEsc` is false, on Escape, even if there is no cross. */
  onClose?: (event: MouseEvent<HTMLElement> | KeyboardEvent) => void;
  closeByEsc?: boolean;
  smallCross?: boolean;
  /** Shows the cross on touch screens as well. */
  mobileCross?: boolean;
  size?: 'small' | 'normal' | 'large' | 'infinity';
  /** Uses the width of `size` as the exact width, not as the maximum. */
  'exact-size'?: boolean;
  disableMarginAuto?: boolean;
  backgroundColor?: string;
  borderColor?: string;
  /** Called with the new height after each change. */
  onResizeHeight?: (height: number) => void;
  classes?: ClassOverrides;
}

/** A card or the body of a popup: header, content and controls. */
export default function Panel(props: PanelProps) {
  const { header, controls, controlsLine, popup, promo, onClose, smallCross, mobileCross } = props;
  const { closeByEsc = true, size = 'normal' } = props;
  const classes = useStyles(props);
  const responsive = useResponsive();
  const titleId = use(DialogTitleContext);
  const panel = useRef<HTMLDivElement>(null);
  useResizeHeight(panel, props.onResizeHeight);
  useOnESC({ onEsc: onClose ?? noop, shouldAddListener: Boolean(closeByEsc && onClose) });

  const hasCross = (popup || props.closable) && !props.modal;
  const isLineOnTouch = controlsLine === true || controlsLine === 'touch';
  const className = clsx(
    classes.panel,
    classes[size],
    modsClassName(classes, props, 'exact-size', 'popup', 'promo'),
    !props.disableMarginAuto && classes.marginAuto,
    hasCross && classes.crossWrapp,
    mobileCross && classes.mobileCrossWrapp,
    createViewportClasses({ classes, responsive }),
  );
  return (
    <div
      {...baseProps(props)}
      ref={panel}
      className={className}
      style={{ background: props.backgroundColor, borderColor: props.borderColor }}
    >
      {popup && promo && <div className={classes.plug} />}
      {hasCross && (
        <CrossButton
          className={clsx(
            classes.cross,
            smallCross && classes['cross-small'],
            mobileCross && classes.mobileCross,
          )}
          testId="cross"
          icon={smallCross ? undefined : closeBig}
          onClick={onClose}
        />
      )}
      <div className={classes.wrapper}>
        {header && (
          <div id={titleId} className={classes.headerWrapper} data-test-id="panel-header">
            {typeof header === 'string' ? <Text mode="h3" inline text={header} /> : header}
          </div>
        )}
        {props.content ?? props.children}
        {(isLineOnTouch || isResponsiveMode(controlsLine)) && (
          <Hr testId="panel-line" responsive="auto" mobileVisible={isLineOnTouch} />
        )}
        {controls && (
          <div className={classes.controlsWrapper} data-test-id="panel-controls">
            {controls}
          </div>
        )}
      </div>
    </div>
  );
}
