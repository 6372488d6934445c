export interface Address {
  login: string;
  /** With its "@"; empty when the text is no login with a domain. */
  domain: string;
}

export function parseEmail(text: string): Address {
  const [login = '', domain, ...rest] = text.split('@');
  return { login, domain: domain && rest.length === 0 ? `@${domain}` : '' };
}

/** Where a change of a text ended: there stands the caret of the user who made it. */
export function getChangeEnd(before: string, after: string): number {
  let end = after.length;
  for (let old = before.length; end > 0 && old > 0 && before[old - 1] === after[end - 1]; old--) end--;
  return end;
}
