import clsx from 'clsx';
import type { ComponentProps } from 'react';
import styles from './fields.module.css';

/** What a row only tells, in line with what stands in the text fields around it. */
export const FieldText = ({ className, ...props }: ComponentProps<'div'>) => (
  <div {...props} className={clsx(styles.told, className)} />
);
