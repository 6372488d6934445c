import { useMemo } from 'react';
import { getSendEmailUrl } from './getSendEmailUrl';

export interface SendAllOptions {
  attendees: readonly { email: string }[];
  /** Written to first. */
  organizer?: { email: string } | null;
  subject: string;
  emailHost: string;
  userEmail: string;
}

/** The address of a new letter to everybody who takes part, the user aside. */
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
        .filter((email) => email !== userEmail),
    [attendees, organizer, userEmail],
  );
  return getSendEmailUrl({ emailHost, emails, subject });
}
