import type { ReactNode } from 'react';
import styles from './AgendaBlock.module.css';

interface AgendaBlockProps {
  isTouch?: boolean;
  children: ReactNode;
}

/** A section of the agenda, such as a day, with the spacing between sections. */
export const AgendaBlock = ({ isTouch, children }: AgendaBlockProps) => (
  <section className={isTouch ? styles.touch : styles.web}>{children}</section>
);
