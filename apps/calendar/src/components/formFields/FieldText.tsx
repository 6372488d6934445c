import clsx from 'clsx';
import type { ComponentProps } from 'react';
import styles from './fields.module.css';

/** Read-only text in a form row, aligned with the text of the input fields around it. */
export const FieldText = ({ className, ...props }: ComponentProps<'div'>) => (
  <div {...props} className={clsx(styles.told, className)} />
);
