import styles from './AttendeeChipSkeleton.module.css';

/** Stands for attendees that are being loaded. */
export const AttendeeChipSkeleton = () => <div className={styles.skeleton} />;
