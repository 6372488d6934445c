/*
 * Sets up `MultilineIconInput` with a fixed icon and text style. `isEditable` gets its default
 * here, not just in the inner field, because the class name depends on it too; `onInputClick` is
 * handed on as `handleInputClick`.
 */
import draft from '@tessaly/icons/categories/outline/small/draft';
import clsx from 'clsx';
import styles from './fields.module.css';
import { MultilineIconInput, type MultilineIconInputProps } from './MultilineIconInput';

interface DescriptionProps
  extends Pick<
    MultilineIconInputProps,
    'value' | 'isEditable' | 'placeholder' | 'withPaddingBottom' | 'onChange' | 'testId'
  > {
  onInputClick?: () => void;
}

export const Description = ({ onInputClick, isEditable = true, ...inputProps }: DescriptionProps) => (
  <MultilineIconInput
    {...inputProps}
    icon={draft}
    isEditable={isEditable}
    handleInputClick={onInputClick}
    className={clsx(styles.text, isEditable && styles.editable)}
  />
);
