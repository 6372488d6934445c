import { useEffect, useState } from 'react';
import styles from './TapCover.module.css';

/** So long after they have come into view buttons can't be meant, in ms. */
const TIME_TO_SEE = 500;

/**
 * Lies over the buttons of a form that has just come, and takes the second half of the double tap that has opened it:
 * that would delete a calendar, answer an invitation or create an event.
 */
export function TapCover() {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    // A slow phone may need longer than that to draw the form: an animation would be over by then.
    requestAnimationFrame(() => setTimeout(() => setIsShown(false), TIME_TO_SEE));
  }, []);
  return isShown && <div className={styles.cover} />;
}
