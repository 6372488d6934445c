/*
 * Fills the cell of a background interval with a styled block.
 */
import styles from './GridDayColumn.module.css';

export const BackgroundCell = () => <div className={styles.backgroundCell} />;
