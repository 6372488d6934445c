import { useEffect, useState } from 'react';
import styles from './TapCover.module.css';

/** How long taps are blocked, in ms. Earlier than that, the user can't have seen the buttons. */
const TAP_BLOCK_DURATION = 500;

/**
 * Covers the buttons of a form that has just opened. If a double tap opened it, the second tap would otherwise delete
 * a calendar, answer an invitation or create an event.
 */
export function TapCover() {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    // Starts with the next frame. A CSS animation could end before a slow phone has drawn the form.
    requestAnimationFrame(() => setTimeout(() => setIsShown(false), TAP_BLOCK_DURATION));
  }, []);
  return isShown && <div className={styles.cover} />;
}
