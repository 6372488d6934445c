interface Letter {
  /** Host of the mail web client, without scheme. */
  emailHost: string;
  emails: readonly string[];
  subject: string;
}

/** Where the mail web client begins a letter. */
export const getSendEmailUrl = ({ emailHost, emails, subject }: Letter): string =>
  `https://${emailHost}/compose/?to=${encodeURIComponent(emails.join(','))}&subject=${encodeURIComponent(subject)}`;
