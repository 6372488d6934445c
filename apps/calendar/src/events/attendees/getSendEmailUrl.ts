interface Letter {
  /** Host of the mail web client, without scheme. */
  emailHost: string;
  emails: readonly string[];
  subject: string;
}

/** Returns the URL that opens a new e-mail in the mail web client. */
export const getSendEmailUrl = ({ emailHost, emails, subject }: Letter): string =>
  `https://${emailHost}/compose/?to=${encodeURIComponent(emails.join(','))}&subject=${encodeURIComponent(subject)}`;
