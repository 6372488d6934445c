/*
 * Places a multiline field beside an icon in a form row. Apart from the icon and the click
 * handler, props go straight to the field, so `className` styles the text, not the row.
 */
import type { IconTree } from '@quillon/korble/components/Icon/iconTree';
import type { MouseEventHandler } from 'react';
import { FormField } from './FormField';
import { MultilineInput, type MultilineInputProps } from './MultilineInput';

export interface MultilineIconInputProps
  extends Pick<
    MultilineInputProps,
    'value' | 'isEditable' | 'placeholder' | 'withPaddingBottom' | 'onChange' | 'testId' | 'className'
  > {
  icon: IconTree;
  handleInputClick?: MouseEventHandler;
}

export const MultilineIconInput = ({ icon, handleInputClick, ...inputProps }: MultilineIconInputProps) => (
  <FormField icon={icon}>
    <MultilineInput {...inputProps} onClick={handleInputClick} />
  </FormField>
);
