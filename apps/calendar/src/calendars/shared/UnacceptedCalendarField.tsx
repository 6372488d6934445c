/*
 * Renders one row for a calendar that still waits for an answer: its title, either as a checkbox
 * or as plain text, and the owner's avatar, which opens a tooltip with the details of the offer.
 * The row keeps no state of its own. The parent says whether it is checked and gets the uid back
 * through the callback when the checkbox changes.
 */
import { Access, type UID } from '@quillon/calendar-api';
import { Checkbox, Text, Tooltip } from '@quillon/korble';
import { AvatarWithFallback } from '../../components/AttendeeAvatar/AvatarWithFallback';
import { CALENDAR_TITLE_PLACEHOLDER } from '../../helpers/titlePlaceholders';
import { testIdProp } from '../../utils/testIds';
import type { UnacceptedCalendar } from './UnacceptedCalendar';
import styles from './UnacceptedCalendarField.module.css';

interface UnacceptedCalendarFieldProps {
  calendar: UnacceptedCalendar;
  /**
   * Gets only the uid and not the new checkbox value, so the receiver has to toggle its own record
   * of the selection.
   */
  onSelect?: (uid: UID) => void;
  /**
   * Without the checkbox, nothing in the row calls onSelect, and the value of checked isn't shown.
   */
  withCheckbox?: boolean;
  checked?: boolean;
  testId?: string;
}

/** Describes who shares the calendar, and with which access. */
const Annotation = ({ owner, access, title }: Pick<UnacceptedCalendar, 'owner' | 'access' | 'title'>) => (
  <div className={styles.annotation}>
    <div className={styles.owner} data-role="calendar-owner">
      <AvatarWithFallback image={owner.avatar} sizeX={6} />
      <span className={styles.name}>{owner.name}</span>
    </div>
    <div data-role="unaccepted-calendar-annotation">
      {access === Access.WRITE
        ? 'предлагает вам доступ к календарю '
        : 'предлагает вам доступ на просмотр событий в календаре '}
      <span className={styles.offer}>{title}</span>
    </div>
  </div>
);

/** An unaccepted calendar with the avatar of its owner, which shows details in a tooltip. */
export function UnacceptedCalendarField({
  calendar: { uid, title, owner, access },
  onSelect,
  withCheckbox = false,
  checked = false,
  testId,
}: UnacceptedCalendarFieldProps) {
  // An empty title also falls back to the placeholder, because `||` treats an empty string as
  // absent, which `??` would not do.
  const shownTitle = title || CALENDAR_TITLE_PLACEHOLDER;
  return (
    <div className={styles.row} data-role="unaccepted-calendar" {...testIdProp(testId)}>
      {withCheckbox ? (
        <div className={styles.title} data-checked={checked}>
          <Checkbox
            label={shownTitle}
            checked={checked}
            onChange={() => onSelect?.(uid)}
            testId={`unaccepted-calendar-checkbox-${uid}`}
          />
        </div>
      ) : (
        <div className={styles.title}>
          <Text>{shownTitle}</Text>
        </div>
      )}
      <Tooltip
        showByClick
        overlay={<Annotation owner={owner} access={access} title={title} />}
        // These rows are at the top of the page, so a tooltip above them would be cut off.
        placement="bottomRight"
        reservePlacement="topRight"
        overlayContainer={document.body}
        testId="owner-tooltip"
      >
        <span role="img" aria-label={owner.name}>
          <AvatarWithFallback image={owner.avatar} sizeX={5} />
        </span>
      </Tooltip>
    </div>
  );
}
