import { isEmailValid } from './isEmailValid';

/** Invisible characters that copied text may contain, such as directional marks. */
const INVISIBLE = /\p{Cf}/gu;
const QUOTED_NAME = /"[^"]*"\s*(?=<)/g;
const AROUND_EMAIL = /^[<[('"]*(?:mailto:)?|[>\])'".:]+$/gi;
/** Rejects text with something attached to the address, such as a bracket or a second address. */
const EMAIL = /^[\p{L}\p{M}\p{N}.!#$%&'*+/=?^_`{|}~-]+@[\p{L}\p{M}\p{N}._-]+$/u;

const isEmail = (text: string): boolean => isEmailValid(text) && EMAIL.test(text);

/** Returns the addresses in a word. A "/" can separate two addresses or be part of one. */
function readEmails(word: string): string[] {
  const parts = word.split('/');
  return parts.every(isEmail) ? parts : [word].filter(isEmail);
}

/**
 * Returns the addresses of a typed or pasted list, without duplicates, and the remaining words. Drops the name before
 * an address, as in "Anna Smith <anna@mail.example>" or in a table with a column of names.
 */
export function findEmails(text: string): { emails: string[]; rest: string } {
  const emails = new Map<string, string>();
  const rest: string[] = [];
  for (const entry of text.replace(INVISIBLE, '').replace(QUOTED_NAME, '').split(/[,;]/)) {
    let nameStart = rest.length;
    for (const word of entry.split(/\s+|(?=<)/).filter(Boolean)) {
      const found = readEmails(word.replace(AROUND_EMAIL, ''));
      if (found.length > 0) rest.length = nameStart;
      else rest.push(word);
      for (const email of found) {
        const key = email.toLowerCase();
        if (!emails.has(key)) emails.set(key, email);
      }
      // A word with an "@" is never part of a name. It may be a mistyped address, so it is kept.
      if (word.includes('@')) nameStart = rest.length;
    }
  }
  return { emails: [...emails.values()], rest: rest.join(' ') };
}
