import clsx from 'clsx';
import type { MouseEvent } from 'react';
import Avatar from '../Avatar/Avatar';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { modsClassName } from '../assets/modsClassName';
import { CrossButton } from '../common/CrossButton';
import Text from '../Text/Text';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Chip.styles';

export interface ChipProps extends BaseProps {
  text?: string;
  avatar?: string | null;
  /** Adds a close button that calls this. The click bubbles to the chip's `onClick` unless this handler stops it. */
  onCloseClick?: (event: MouseEvent<HTMLElement>) => void;
  mode?: 'base' | 'square' | 'largeRoundedSquare';
  square?: boolean;
  /** `hover`, `focus` and `active` force the styles of that state. */
  hover?: boolean;
  focus?: boolean;
  active?: boolean;
  error?: boolean;
  classes?: ClassOverrides;
}

/** A compact element for one selected item, such as a contact. */
export default function Chip(props: ChipProps) {
  const { text, avatar, onCloseClick, mode, error } = props;
  const classes = useStyles(props);
  const className = clsx(
    classes.chip,
    modsClassName(classes, props, 'square', 'active', 'focus', 'hover', 'error'),
    mode === 'square' && classes.square,
    mode === 'largeRoundedSquare' && classes.largeRoundedSquare,
  );
  return (
    <div {...baseProps(props)} className={className} data-test-error={error}>
      {avatar && (
        <div className={classes.avatar}>
          <Avatar image={avatar} tiny />
        </div>
      )}
      <div className={classes.text}>
        <Text mode="control">{text}</Text>
      </div>
      {onCloseClick && (
        <CrossButton
          className={classes.crossWrapper}
          testId="chip-cross"
          label="Удалить"
          onClick={onCloseClick}
        />
      )}
    </div>
  );
}
