/*
 * Shows an icon and the given message in an element with the `alert` role, so that screen readers
 * announce it when it appears.
 */
import { Icon } from '@quillon/korble';
import clsx from 'clsx';
import type { ReactNode } from 'react';
import exclamation from '../../components/pictures/exclamation';
import { testIdProp } from '../../utils/testIds';
import styles from './Attaches.module.css';

interface FormFieldErrorProps {
  children: ReactNode;
  /**
   * Added to the base error class, not used instead of it.
   */
  className?: string;
  testId?: string;
}

/** The error message below a form field. */
export const FormFieldError = ({ children, className, testId }: FormFieldErrorProps) => (
  <div className={clsx(styles.error, className)} role="alert" {...testIdProp(testId)}>
    <Icon icon={exclamation} sizeX={4} />
    {children}
  </div>
);
