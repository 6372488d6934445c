import { isEmailValid } from './isEmailValid';

const QUOTED_NAME = /"[^"]*"\s*(?=<)/g;
const AROUND_EMAIL = /^[<('"]+|[>)'".]+$/g;

/**
 * The addresses of a typed or pasted list, each once, and the words between them. A name before its address, as in
 * "Anna Smith <anna@mail.example>" or in two columns of a table, is none of these.
 */
export function findEmails(text: string): { emails: string[]; rest: string } {
  const emails = new Map<string, string>();
  const rest: string[] = [];
  for (const entry of text.replace(QUOTED_NAME, '').split(/[,;]/)) {
    let nameStart = rest.length;
    for (const word of entry.split(/\s+/).filter(Boolean)) {
      const email = word.replace(AROUND_EMAIL, '');
      if (isEmailValid(email)) {
        rest.length = nameStart;
        const key = email.toLowerCase();
        if (!emails.has(key)) emails.set(key, email);
      } else {
        rest.push(word);
      }
      // No name holds an "@": what has one may be a mistyped address.
      if (word.includes('@')) nameStart = rest.length;
    }
  }
  return { emails: [...emails.values()], rest: rest.join(' ') };
}
