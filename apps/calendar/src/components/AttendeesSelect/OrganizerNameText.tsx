/*
 * Shows the organizer as "name — role", or as "Вы — role" when the organizer's e-mail is the
 * user's own. A non-breaking space keeps the dash on the same line as the end of the name.
 */
import { Text } from '@quillon/korble';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';
import { isSameEmail } from '../../helpers/attendees/isSameEmail';
import styles from './OrganizerNameText.module.css';

interface OrganizerNameTextProps {
  attendee: Pick<FormAttendee, 'email' | 'name'>;
  /**
   * If it is missing or empty, the name is shown.
   */
  userEmail?: string;
  /** The organizer's role, shown after the name. */
  organizerText?: string;
  testId?: string;
}

export const OrganizerNameText = ({
  attendee: { email, name },
  userEmail,
  organizerText = 'организатор',
  testId,
}: OrganizerNameTextProps) => (
  <Text testId={testId}>
    {userEmail && isSameEmail(email, userEmail) ? (
      `Вы — ${organizerText}`
    ) : (
      <>
        <span className={styles.name}>{name}</span>
        {`\u00a0— ${organizerText}`}
      </>
    )}
  </Text>
);
