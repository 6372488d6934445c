/*
 * Lays out a date and its weekday as the heading of an agenda block, with an optional button
 * beside it. Without `isHeaderShown` the button gets no text, though its handler and test id are
 * still passed on. The comma after the date is left out on touch.
 */
import { formatMonthDate, formatWeekday } from '../../helpers/dateFormat';
import { AgendaBlockHeader } from './AgendaBlockHeader';
import styles from './AgendaHeading.module.css';

export interface AgendaHeadingProps {
  date: Date;
  /** Shows the link to the invitations. */
  isHeaderShown?: boolean;
  onInboxClick?: () => void;
  inboxLinkTestId?: string;
  isTouch?: boolean;
}

/** The date above a day's events. */
export const AgendaHeading = ({
  date,
  isHeaderShown,
  onInboxClick,
  inboxLinkTestId,
  isTouch,
}: AgendaHeadingProps) => (
  <AgendaBlockHeader
    buttonText={isHeaderShown ? 'Приглашения' : undefined}
    buttonTestId={inboxLinkTestId}
    onButtonClick={onInboxClick}
    isTouch={isTouch}
  >
    <h2 className={styles.date}>
      {formatMonthDate(date)}
      {!isTouch && ','}
      {'\u00a0'}
      <span className={styles.weekday}>{formatWeekday(date)}</span>
    </h2>
  </AgendaBlockHeader>
);
