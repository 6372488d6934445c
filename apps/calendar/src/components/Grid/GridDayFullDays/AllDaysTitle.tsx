/*
 * Labels the all-day strip of the month view with fixed text.
 */
import styles from './titles.module.css';

export const AllDaysTitle = () => (
  <div className={styles.allDays}>
    <span className={styles.allDaysText}>Весь день</span>
  </div>
);
