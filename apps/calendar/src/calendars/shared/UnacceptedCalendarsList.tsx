/*
 * Lays out the rows of calendars that wait for an answer, with one pair of buttons for all of
 * them. It holds no state: the selection and the progress come in as props, and clicks go straight
 * back to the callbacks.
 */
import { CalendarReaction, type UID } from '@quillon/calendar-api';
import { Text } from '@quillon/korble';
import { Button } from '../../components/Button/Button';
import type { UnacceptedCalendar } from './UnacceptedCalendar';
import { UnacceptedCalendarField } from './UnacceptedCalendarField';
import styles from './UnacceptedCalendarsList.module.css';

interface UnacceptedCalendarsListProps {
  calendars: readonly UnacceptedCalendar[];
  /**
   * Uids of the selected calendars. A row is checked when its uid is in this set.
   */
  checkedState: ReadonlySet<UID>;
  /** The response that is being sent. */
  pendingStatus: CalendarReaction | null;
  /**
   * Neither button passes uids, so the owner of checkedState has to decide which calendars the
   * answer applies to.
   */
  onSubmit: () => void;
  onDecline: () => void;
  onSelect: (uid: UID) => void;
}

/** A box with unaccepted calendars, and buttons to accept or decline them. */
export function UnacceptedCalendarsList({
  calendars,
  checkedState,
  pendingStatus,
  onSubmit,
  onDecline,
  onSelect,
}: UnacceptedCalendarsListProps) {
  // A lone calendar gets no checkbox and therefore can't be deselected. This relies on the parent
  // having preselected it, or the buttons would have nothing to act on.
  const isSingle = calendars.length === 1;
  return (
    <div className={styles.box} data-role="unaccepted-calendars">
      <Text mode="h6">{isSingle ? 'Новый календарь' : 'Новые календари'}</Text>
      {calendars.map((calendar) => (
        <UnacceptedCalendarField
          key={calendar.uid}
          calendar={calendar}
          withCheckbox={!isSingle}
          checked={checkedState.has(calendar.uid)}
          onSelect={onSelect}
          testId={calendar.uid}
        />
      ))}
      <div className={styles.footer}>
        <Button
          text="Принять"
          progress={pendingStatus === CalendarReaction.ACCEPT}
          onClick={onSubmit}
          testId="unaccepted-calendars-submit"
        />
        <Button
          text="Отклонить"
          progress={pendingStatus === CalendarReaction.DECLINE}
          onClick={onDecline}
          testId="unaccepted-calendars-decline"
        />
      </div>
    </div>
  );
}
