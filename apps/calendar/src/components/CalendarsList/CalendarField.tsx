/*
 * Draws a calendar's row as two controls side by side: a toggle that calls `showCalendar` or
 * `hideCalendar`, and a title that calls `onEdit`. The row keeps no state, so the parent has to
 * update `hidden` after a toggle.
 */
import type { CalendarType, ListedCalendar, UID } from '@quillon/calendar-api';
import { Icon, Text } from '@quillon/korble';
import arrow from '@tessaly/icons/src/quillon/navigation/arrow_list_next_s';
import done from '@tessaly/icons/src/quillon/status/done';
import { CALENDAR_TITLE_PLACEHOLDER } from '../../helpers/titlePlaceholders';
import { testIdProp } from '../../utils/testIds';
import styles from './CalendarField.module.css';
import { secondaryIcon } from './secondaryIcon';

interface CalendarFieldProps {
  calendar: Pick<ListedCalendar, 'uid' | 'title' | 'type' | 'color'>;
  /**
   * If true, the box has no check mark and a click calls `showCalendar`; if false, it calls
   * `hideCalendar`.
   */
  hidden: boolean;
  /**
   * Its presence makes the title a button with an arrow. Without it, the title is plain text, so
   * omit it for calendars that can't be edited.
   */
  onEdit?: (uid: UID, type: CalendarType) => void;
  showCalendar: (uid: UID) => void;
  hideCalendar: (uid: UID) => void;
  testId?: string;
  editTestId?: string;
  checkBoxTestId?: string;
}

const arrowIcon = secondaryIcon(arrow);

/** A calendar's row: a coloured box that shows or hides its events, and a title that opens its settings. */
export function CalendarField({
  calendar: { uid, title, type, color },
  hidden,
  onEdit,
  showCalendar,
  hideCalendar,
  testId,
  editTestId,
  checkBoxTestId,
}: CalendarFieldProps) {
  // Also goes into the toggle's label, so that a calendar without a title still has a readable
  // name.
  const shownTitle = title || CALENDAR_TITLE_PLACEHOLDER;
  const content = (
    <>
      <span className={styles.title}>
        <Text>{shownTitle}</Text>
      </span>
      {onEdit && (
        <span className={styles.arrow}>
          <Icon icon={arrowIcon} />
        </span>
      )}
    </>
  );

  // The buttons are siblings because HTML doesn't allow a button inside another. The label's
  // prefix keeps the toggle's accessible name different from the title's.
  return (
    <div className={styles.row} data-role="calendar" {...testIdProp(testId)}>
      <button
        type="button"
        aria-pressed={!hidden}
        aria-label={`Показывать: ${shownTitle}`}
        className={styles.toggle}
        onClick={() => (hidden ? showCalendar : hideCalendar)(uid)}
      >
        <span className={styles.square} style={{ background: color }} {...testIdProp(checkBoxTestId)}>
          {!hidden && <Icon icon={done} />}
        </span>
      </button>
      {onEdit ? (
        <button
          type="button"
          className={styles.edit}
          onClick={() => onEdit(uid, type)}
          {...testIdProp(editTestId)}
        >
          {content}
        </button>
      ) : (
        <div className={styles.edit} {...testIdProp(editTestId)}>
          {content}
        </div>
      )}
    </div>
  );
}
