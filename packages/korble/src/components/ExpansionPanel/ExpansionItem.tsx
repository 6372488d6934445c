/*
 * Renders a row whose header folds and unfolds a body with an animated height. Whether it is
 * unfolded comes from `statical`, from the props or from internal state, and that one value drives
 * the classes, the ARIA state, `inert` and the height hook. In a controlled item a click only
 * reports the requested state, and nothing moves until the caller passes it back. When the
 * transitions end, the height is released so that the body can follow its content.
 */
import arrowNext from '@tessaly/icons/src/quillon/navigation/arrow_list_next_s';
import dropDown from '@tessaly/icons/src/quillon/navigation/drop_down';
import tip from '@tessaly/icons/src/quillon/navigation/tip';
import done from '@tessaly/icons/src/quillon/status/done';
import error from '@tessaly/icons/src/quillon/status/error';
import clsx from 'clsx';
import { type ReactNode, useState } from 'react';
import Avatar from '../Avatar/Avatar';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { handleEvent } from '../assets/handleEvent';
import { buttonRole } from '../assets/pressOnKey';
import { createViewportClasses } from '../assets/viewportStylesHelper';
import { fillIcon } from '../helpers/fillIcon';
import Icon from '../Icon/Icon';
import type { IconTree } from '../Icon/iconTree';
import Text, { type TextMode } from '../Text/Text';
import { useResponsive } from '../theming/contexts';
import type { ResponsiveMode } from '../theming/responsiveMode';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './ExpansionItem.styles';
import { useFoldingHeight } from './useFoldingHeight';

/**
 * Its keys are also the values that the `type` prop accepts.
 */
const TYPE_ICONS = {
  success: fillIcon(done, { testname: 'done' }),
  warning: fillIcon(error, { testname: 'error' }),
  unknown: fillIcon(tip, { testname: 'tip' }),
};

export interface ExpansionItemProps extends BaseProps {
  /**
   * Without it the row is only a body, with nothing to click.
   */
  header?: ReactNode;
  headerTextMode?: TextMode;
  /** The icon of the badge. Overrides the one of `type`. */
  icon?: IconTree;
  /** Sets the colour and the default icon of the badge. */
  type?: keyof typeof TYPE_ICONS;
  /** Only used with `onToggle` or `emptyBody`. Other items manage their own state and start folded. */
  unfolded?: boolean;
  /** Called with the requested state when the header is clicked. */
  onToggle?: (unfolded: boolean) => void;
  /**
   * Removes the line and the padding around the content. It also makes the item controlled, even
   * without `onToggle`.
   */
  emptyBody?: boolean;
  /** Always unfolded. */
  statical?: boolean;
  /**
   * Ignores clicks and drops the button role. An unfolded item stays unfolded.
   */
  disabled?: boolean;
  /**
   * Shown before the arrow. It takes over the automatic left margin that otherwise pushes the
   * arrow to the right edge.
   */
  togglerText?: ReactNode;
  /**
   * "default" shows the drop-down icon and other values show the list arrow, which only "outlined"
   * turns by 90 degrees.
   */
  togglerIcon?: 'default' | 'outlined' | (string & {});
  background?: 'default' | 'secondary';
  borderRadius?: 'none' | 'paper';
  /** Rendered instead of the children. */
  content?: ReactNode;
  children?: ReactNode;
  /**
   * Sits inside the folding part, so it hides together with the content.
   */
  footer?: ReactNode;
  /** Shows a line above the content. Defaults to true. */
  contentBordered?: boolean;
  contentWrapperPadding?: 'default' | 'small';
  /**
   * Applies the hover background without a pointer. Has no effect on a `statical` item.
   */
  dangerouslyApplyHoverStyle?: boolean;
  /** Called at the end of every transition in the body. */
  onTransitionEnd?: (unfolded: boolean) => void;
  /**
   * Defaults to the mode from the context.
   */
  responsive?: ResponsiveMode;
  classes?: ClassOverrides;
}

/** A row that unfolds when its header is clicked. */
export default function ExpansionItem(props: ExpansionItemProps) {
  const { header, type, onToggle, emptyBody, statical, disabled, togglerText } = props;
  const { togglerIcon = 'default', contentBordered = true } = props;
  const classes = useStyles(props);
  const contextMode = useResponsive();
  // Also updated in a controlled item, but not read there.
  const [isInternallyUnfolded, setIsInternallyUnfolded] = useState(false);
  const isControlled = Boolean(onToggle || emptyBody);
  // A missing `unfolded` counts as folded: with `onToggle` alone the item is folded, and a click
  // reports true.
  const isUnfolded = Boolean(statical || (isControlled ? props.unfolded : isInternallyUnfolded));
  // `style` carries only the initial height. It stays the same object, so a rerender does not
  // overwrite the height that the hook writes to the element.
  const { body, content, style, releaseHeight } = useFoldingHeight(isUnfolded);

  const toggle = () => {
    // The `disabled` class turns off pointer events, but a click made by a script still gets here.
    if (disabled) return;
    // The next state is derived from what is shown, not from the internal state. A `statical` item
    // is always shown unfolded, so each click on it reports false.
    setIsInternallyUnfolded(!isUnfolded);
    handleEvent(onToggle, !isUnfolded);
  };
  // Runs several times for one change, as the body's height and the wrapper's opacity and
  // transform each end with an event. These events bubble, so transitions inside the content
  // arrive here too.
  const handleTransitionEnd = () => {
    // Released before the callback, so that the callback can measure an unfolded body at its
    // natural height.
    releaseHeight();
    handleEvent(props.onTransitionEnd, isUnfolded);
  };

  // With neither `icon` nor `type` there is no badge, and the content is not indented.
  const icon = props.icon ?? (type && TYPE_ICONS[type]);
  const stateClass = isUnfolded && classes.unfolded;
  const indentClass = icon && classes.leftMargin;
  const rootClassName = clsx(
    classes.item,
    disabled && classes.disabled,
    createViewportClasses({ classes, responsive: props.responsive ?? contextMode }),
    props.borderRadius === 'paper' && classes['radius-paper'],
    props.background === 'secondary' ? classes['bg-secondary'] : classes['bg-default'],
  );
  // The body stays mounted while folded, so its content keeps its state, and `inert` keeps the
  // hidden controls out of reach of focus and clicks. The button role is left out for `statical`
  // and `disabled` items, although the click handler stays attached.
  return (
    <div {...baseProps(props)} data-test-id={props.testId || 'expansion-item'} className={rootClassName}>
      {header && (
        <div
          className={clsx(
            classes.header,
            stateClass,
            props.dangerouslyApplyHoverStyle && classes.hover,
            statical && classes.statical,
          )}
          data-test-id="expansion-item-header"
          onClick={toggle}
          {...(!statical && !disabled && buttonRole({ 'aria-expanded': isUnfolded }))}
        >
          {icon && (
            <div
              className={clsx(
                classes.icon,
                (type === 'success' || type === 'warning') && classes.coloredIcon,
              )}
              data-test-id={type ? `expansion-icon-${type}` : 'expansion-icon'}
            >
              <Avatar small icon={icon} success={type === 'success'} warning={type === 'warning'} />
            </div>
          )}
          <div className={classes.headerText} data-test-id="expansion-item-header-text">
            <Text mode={props.headerTextMode}>{header}</Text>
          </div>
          {togglerText && (
            <div className={classes.togglerTextWrapper} data-test-id="toggler-text">
              {togglerText}
            </div>
          )}
          {!statical && (
            <div
              className={clsx(
                classes.dropDownIcon,
                !togglerText && classes.marginLeftAuto,
                togglerIcon === 'outlined' && classes.rotateIcon,
              )}
              data-test-id="expansion-item-dropdown-icon"
            >
              <Icon icon={togglerIcon === 'default' ? dropDown : arrowNext} upsidedown={isUnfolded} />
            </div>
          )}
        </div>
      )}
      <div
        ref={body}
        className={clsx(classes.body, stateClass, indentClass)}
        style={style}
        inert={!isUnfolded}
        data-test-id="expansion-item-body"
        onTransitionEnd={handleTransitionEnd}
      >
        {contentBordered && !emptyBody && (
          <div
            className={clsx(classes.contentBorder, indentClass)}
            data-test-id="expanstion-item-content-border"
          />
        )}
        <div
          ref={content}
          className={clsx(
            classes.contentWrapper,
            stateClass,
            indentClass,
            props.contentWrapperPadding === 'small' && classes['padding-small'],
            emptyBody && classes.emptyBody,
          )}
          data-test-id="expanstion-item-content-wrapper"
        >
          {props.content ?? props.children}
          {props.footer && <div data-test-id="expansion-item-footer">{props.footer}</div>}
        </div>
      </div>
    </div>
  );
}
