import styles from './AttendeeChipSkeleton.module.css';

/** A placeholder for attendees that are still loading. */
export const AttendeeChipSkeleton = () => <div className={styles.skeleton} />;
