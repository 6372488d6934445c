/*
 * Formats the date with the Russian locale of date-fns, drops the dot that ends some abbreviated
 * months, and joins month and weekday with a no-break space so that they stay on one line.
 */
import clsx from 'clsx';
import { format } from 'date-fns';
import { ru } from 'date-fns/locale/ru';
import styles from './titles.module.css';

interface DayNumberTitleProps {
  day: Date;
  className?: string;
}

/** The day's number over its month and weekday: "07", "мая, чт". */
export const DayNumberTitle = ({ day, className }: DayNumberTitleProps) => (
  <div className={clsx(styles.dayTitle, className)}>
    <div className={styles.dayText}>
      <span className="orvelui--font_title3">{format(day, 'dd')}</span>
      <span className="orvelui--font_caption2">
        {format(day, 'MMM', { locale: ru }).replace('.', '')},{'\u00A0'}
        <span className={styles.weekday}>{format(day, 'eeeeee', { locale: ru })}</span>
      </span>
    </div>
  </div>
);
