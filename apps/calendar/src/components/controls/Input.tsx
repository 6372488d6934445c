/*
 * Puts the kit's field in a div that takes the class names. Callers can override the background
 * and border defaults, because their props are spread after those; `testId` and `readOnly` are set
 * last and win over the spread.
 */
import { Input as KitInput } from '@quillon/korble';
import clsx from 'clsx';
import type { ComponentProps } from 'react';
import { inputTI } from '../../utils/testIds';
import styles from './Input.module.css';

type InputProps = ComponentProps<typeof KitInput> & { className?: string; withPaddingBottom?: boolean };

/** The kit's text field without a frame, for the rows of forms. */
export const Input = ({ className, testId, withPaddingBottom, readOnly = false, ...props }: InputProps) => (
  <div className={clsx(styles.input, withPaddingBottom && styles.high, className)}>
    <KitInput
      backgroundMode="adaptive"
      borders="withoutBorders"
      {...props}
      testId={inputTI(testId)}
      readOnly={readOnly}
    />
  </div>
);
