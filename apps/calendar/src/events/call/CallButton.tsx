import clsx from 'clsx';
import type { ReactNode } from 'react';
import styles from './Call.module.css';

interface CallButtonProps {
  children: ReactNode;
  onClick: () => void;
  className?: string;
}

/** A button that looks like a link in the text around it. */
export const CallButton = ({ children, onClick, className }: CallButtonProps) => (
  <button type="button" className={clsx(styles.button, className)} onClick={onClick}>
    {children}
  </button>
);
