/** Ignores the letter case, because users type e-mails in any case. The server may have people without an e-mail. */
export const isSameEmail = (email?: string | null, other?: string | null): boolean =>
  email?.toLowerCase() === other?.toLowerCase();
