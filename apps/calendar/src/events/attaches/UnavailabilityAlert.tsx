import clsx from 'clsx';
import { testIdProp } from '../../utils/testIds';
import styles from './Attaches.module.css';

/** Warns that external attendees can't open the files. */
export const UnavailabilityAlert = ({ className, testId }: { className?: string; testId?: string }) => (
  <div className={clsx(styles.alert, 'orvelui--font_text--compact', className)} {...testIdProp(testId)}>
    Прикрепленный файл/файлы были загружены в Orvel Fernbox и не смогут быть открыты внешними участниками
  </div>
);
