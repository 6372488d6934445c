import clsx from 'clsx';
import type { CSSProperties } from 'react';
import { type InputAttrsProps, inputAttrs } from '../assets/inputAttrs';
import { inputable } from '../decorators/inputable';
import { withField } from '../decorators/withField';
import type { FormFieldProps } from '../Form/Field';
import type { InputViewProps } from '../InputGroup/InputView';
import { useStyles } from './Textarea.styles';

/** Includes the props of the frame and of the form field around the control. */
export interface TextareaProps
  extends InputAttrsProps<HTMLTextAreaElement>,
    Omit<FormFieldProps, 'children'>,
    Omit<InputViewProps, 'children'> {
  /** The directions in which the user can resize the field. By default the page's styles apply. */
  resize?: CSSProperties['resize'];
}

/** A text field of several lines. */
function Textarea(props: TextareaProps) {
  const { resize, fit, backgroundMode } = props;
  const classes = useStyles(props);
  return (
    <textarea
      {...inputAttrs(props)}
      className={clsx(
        classes.textarea,
        backgroundMode === 'adaptive' && classes.adaptive,
        fit && classes.fit,
      )}
      style={{ resize }}
    />
  );
}

export default withField(inputable(Textarea));
