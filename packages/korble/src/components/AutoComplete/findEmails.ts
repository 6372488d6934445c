import { isEmailValid } from './isEmailValid';

/** Copied text may bring characters that nobody sees, such as a mark of its direction. */
const INVISIBLE = /\p{Cf}/gu;
const QUOTED_NAME = /"[^"]*"\s*(?=<)/g;
const AROUND_EMAIL = /^[<[('"]*(?:mailto:)?|[>\])'".:]+$/gi;
/** Without anything that may have stuck to an address, such as a bracket or a second one. */
const EMAIL = /^[\p{L}\p{M}\p{N}.!#$%&'*+/=?^_`{|}~-]+@[\p{L}\p{M}\p{N}._-]+$/u;

const isEmail = (text: string): boolean => isEmailValid(text) && EMAIL.test(text);

/** The addresses that make up a word. A "/" can stand between two of them or belong to one. */
function readEmails(word: string): string[] {
  const parts = word.split('/');
  return parts.every(isEmail) ? parts : [word].filter(isEmail);
}

/**
 * The addresses of a typed or pasted list, each once, and the words between them. A name before its address, as in
 * "Anna Smith <anna@mail.example>" or in two columns of a table, is none of these.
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
      // No name holds an "@": what has one may be a mistyped address.
      if (word.includes('@')) nameStart = rest.length;
    }
  }
  return { emails: [...emails.values()], rest: rest.join(' ') };
}
