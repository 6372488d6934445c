import clsx from 'clsx';
import { formatMonthDate, formatWeekday } from '../../helpers/dateFormat';
import { testIdProp } from '../../utils/testIds';
import styles from './AgendaHeading.module.css';

export interface AgendaHeadingProps {
  date: Date;
  /** Shows the link to the invitations. */
  isHeaderShown?: boolean;
  onInboxClick?: () => void;
  inboxLinkTestId?: string;
  isTouch?: boolean;
}

/** The day above its events. */
export function AgendaHeading({
  date,
  isHeaderShown,
  onInboxClick,
  inboxLinkTestId,
  isTouch,
}: AgendaHeadingProps) {
  const font = isTouch ? 'orvelui--calendar_font_text_event--regular' : 'orvelui--font_title3--regular';
  return (
    <div className={clsx(styles.heading, isTouch ? styles.touch : styles.web)}>
      <h2 className={clsx(styles.date, font)}>
        {formatMonthDate(date)}
        {!isTouch && ','}
        {'\u00a0'}
        <span className={styles.weekday}>{formatWeekday(date)}</span>
      </h2>
      {isHeaderShown && (
        <button
          type="button"
          className={clsx(styles.link, font)}
          onClick={onInboxClick}
          {...testIdProp(inboxLinkTestId)}
        >
          Приглашения
        </button>
      )}
    </div>
  );
}
