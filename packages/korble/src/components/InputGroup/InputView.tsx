import clsx from 'clsx';
import { type ReactNode, use, useState } from 'react';
import { handleEvent } from '../assets/handleEvent';
import { modsClassName } from '../assets/modsClassName';
import { mapIsInvalidToProps, withIsInvalid } from '../channels/isInvalid';
import type { ClassOverrides } from '../theming/styleTypes';
import { InputGroupContext } from './InputGroupContext';
import { useStyles } from './InputView.styles';

export interface InputViewProps {
  borders?: 'normal' | 'withoutBorders';
  /** "adaptive" fills the frame with the content background, which changes on hover and focus. */
  backgroundMode?: 'none' | 'adaptive';
  invalid?: boolean;
  secondary?: boolean;
  disabled?: boolean;
  readOnly?: boolean;
  /** Keeps the frame as wide as its control. */
  inline?: boolean;
  /** Fills the height of the parent, for a control that does so. */
  fit?: boolean;
  /** Draws no border: the control looks like a link. */
  link?: boolean;
  dangerouslyApplyFocusStyle?: boolean;
  dangerouslyApplyHoverStyle?: boolean;
  classes?: ClassOverrides;
  children?: ReactNode;
}

/** The frame of a text-like control. It shows the control's state and reports it to the surrounding group. */
function InputView(props: InputViewProps) {
  const { isFirst = true, isLast = true, setFocus, setHover } = use(InputGroupContext);
  const [isFocused, setIsFocused] = useState(false);
  const classes = useStyles(props);

  const toggleFocus = (value: boolean) => () => {
    setIsFocused(value);
    handleEvent(setFocus, value);
  };
  const toggleHover = (value: boolean) => () => handleEvent(setHover, value);

  const className = clsx(
    classes.base,
    modsClassName(classes, props, 'inline', 'fit', 'link', 'disabled', 'invalid', 'secondary', 'readOnly'),
    props.borders === 'withoutBorders' && classes.withoutBorders,
    props.backgroundMode === 'adaptive' && classes.background,
    isFirst && classes.first,
    isLast && classes.last,
    (isFocused || props.dangerouslyApplyFocusStyle) && classes.focus,
    props.dangerouslyApplyHoverStyle && classes.hover,
  );
  return (
    <div
      className={className}
      onFocus={toggleFocus(true)}
      onBlur={toggleFocus(false)}
      onMouseEnter={toggleHover(true)}
      onMouseMove={toggleHover(true)}
      onMouseLeave={toggleHover(false)}
    >
      {props.children}
    </div>
  );
}

export default withIsInvalid(mapIsInvalidToProps)(InputView);
