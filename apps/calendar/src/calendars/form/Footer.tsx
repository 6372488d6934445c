import clsx from 'clsx';
import type { ReactNode } from 'react';
import { TapCover } from '../../components/TapCover';
import styles from './Footer.module.css';

/** The buttons below a calendar form. */
export const Footer = ({ touchMode, children }: { touchMode: boolean; children: ReactNode }) => (
  <div className={clsx(styles.footer, touchMode && styles.touch)}>
    {children}
    <TapCover />
  </div>
);
