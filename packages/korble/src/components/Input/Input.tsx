import hide from '@tessaly/icons/src/quillon/actions/hide';
import show from '@tessaly/icons/src/quillon/actions/show';
import clsx from 'clsx';
import type { MouseEvent } from 'react';
import { handleEvent } from '../assets/handleEvent';
import { type InputAttrsProps, inputAttrs } from '../assets/inputAttrs';
import { createViewportClasses } from '../assets/viewportStylesHelper';
import { inputable } from '../decorators/inputable';
import { withField } from '../decorators/withField';
import type { FormFieldProps } from '../Form/Field';
import Icon from '../Icon/Icon';
import type { InputViewProps } from '../InputGroup/InputView';
import { useResponsive } from '../theming/contexts';
import { useStyles } from './Input.styles';

/** Includes the props of the frame and of the form field around the control. */
export interface InputProps
  extends InputAttrsProps,
    Omit<FormFieldProps, 'children'>,
    Omit<InputViewProps, 'children'> {
  type?: string;
  pattern?: string;
  /** The width in characters, unless the field fills its parent. */
  size?: number;
  /** Leaves room for an icon on the right. A password field gets a button there that shows or masks the password. */
  togglePasswordMask?: boolean;
  /** Whether a password with that button is masked. Defaults to true. */
  passwordMaskVisibility?: boolean;
  onTogglePasswordMask?: (isMasked: boolean, event: MouseEvent<HTMLElement>) => void;
}

/** A text field of one line. */
function Input(props: InputProps) {
  const { type, togglePasswordMask, readOnly } = props;
  const responsive = useResponsive();
  const classes = useStyles(props);
  const hasToggle = type === 'password' && togglePasswordMask;
  const isMasked = props.passwordMaskVisibility !== false;
  return (
    <div className={createViewportClasses({ classes, responsive })}>
      <input
        {...inputAttrs(props)}
        type={hasToggle && !isMasked ? 'text' : type}
        pattern={props.pattern}
        size={props.size}
        className={clsx(classes.input, togglePasswordMask && classes.withIcon, readOnly && classes.readOnly)}
      />
      {hasToggle && (
        <button
          type="button"
          className={classes.passwordEye}
          data-test-id="toggle-password-mask"
          aria-label={isMasked ? 'Показать пароль' : 'Скрыть пароль'}
          onClick={(event) => handleEvent(props.onTogglePasswordMask, !isMasked, event)}
        >
          <Icon icon={isMasked ? show : hide} />
        </button>
      )}
    </div>
  );
}

export default withField(inputable(Input));
