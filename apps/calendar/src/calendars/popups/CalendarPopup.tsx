/*
 * Puts a close button and a keyboard shortcut around the content of a popup, both of which call
 * onClose.
 */
import type { ReactNode } from 'react';
import styles from './CalendarPopup.module.css';
import { CrossButton } from './CrossButton';
import { useKeyDown } from './useKeyDown';

interface CalendarPopupProps {
  onClose: () => void;
  children: ReactNode;
}

/**
 * Some older browsers report the Escape key as 'Esc'.
 */
const closingKeys = ['Esc', 'Escape'];

/** The frame of all calendar popups. */
export function CalendarPopup({ onClose, children }: CalendarPopupProps) {
  useKeyDown(closingKeys, onClose);
  return (
    <div className={styles.popup}>
      <CrossButton onClick={onClose} />
      {children}
    </div>
  );
}
