/** Ignores the letter case, because users type e-mails in any case. */
export const isSameEmail = (email: string, other: string): boolean =>
  email.toLowerCase() === other.toLowerCase();
