import type { ReactNode } from 'react';
import styles from './AgendaBlock.module.css';

interface AgendaBlockProps {
  isTouch?: boolean;
  children: ReactNode;
}

/** A part of the list, such as a day, with its distance to the next one. */
export const AgendaBlock = ({ isTouch, children }: AgendaBlockProps) => (
  <section className={isTouch ? styles.touch : styles.web}>{children}</section>
);
