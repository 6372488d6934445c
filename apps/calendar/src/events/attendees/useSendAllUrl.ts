import { useMemo } from 'react';
import { isSameEmail } from '../../helpers/attendees/isSameEmail';
import { getSendEmailUrl } from './getSendEmailUrl';

export interface SendAllOptions {
  attendees: readonly { email: string }[];
  /** The first recipient. */
  organizer?: { email: string } | null;
  subject: string;
  emailHost: string;
  userEmail: string;
}

/** Returns the URL that opens a new e-mail to all attendees except the user. */
export function useSendAllUrl({
  attendees,
  organizer,
  subject,
  emailHost,
  userEmail,
}: SendAllOptions): string {
  const emails = useMemo(
    () =>
      [...(organizer ? [organizer] : []), ...attendees]
        .map(({ email }) => email)
        .filter((email) => !isSameEmail(email, userEmail)),
    [attendees, organizer, userEmail],
  );
  return getSendEmailUrl({ emailHost, emails, subject });
}
