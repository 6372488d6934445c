import TooltipWrapper, { type TooltipWrapperProps } from '../TooltipWrapper/TooltipWrapper';
import Input, { type InputProps } from './Input';

export interface InputWithTooltipProps
  extends Omit<InputProps, 'onFocus' | 'onBlur'>,
    Omit<TooltipWrapperProps, 'children'> {}

/** A text field with a hint that appears when the field gets the focus. */
export default function InputWithTooltip(props: InputWithTooltipProps) {
  return <TooltipWrapper {...props}>{(handlers) => <Input {...props} {...handlers} />}</TooltipWrapper>;
}
