export interface Address {
  login: string;
  /** Includes the "@". Empty if the text isn't a login with a domain. */
  domain: string;
}

export function parseEmail(text: string): Address {
  const [login = '', domain, ...rest] = text.split('@');
  return { login, domain: domain && rest.length === 0 ? `@${domain}` : '' };
}

/** Returns where the changed part of a text ends, which is where the user's caret is after typing. */
export function getChangeEnd(before: string, after: string): number {
  let end = after.length;
  for (let old = before.length; end > 0 && old > 0 && before[old - 1] === after[end - 1]; old--) end--;
  return end;
}
