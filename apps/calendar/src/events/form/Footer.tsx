import type { ReactNode } from 'react';
import { TapCover } from '../../components/TapCover';
import styles from './EventForm.module.css';

/** Holds the buttons under a form. */
export const Footer = ({ children }: { children: ReactNode }) => (
  <div className={styles.footer}>
    {children}
    <TapCover />
  </div>
);
