/*
 * Writes the found parts in brackets and compares the joined text.
 */
import { expect, it } from 'vitest';
import { splitByWords } from './splitByWords';

// In `banana`, `ana` matches at 1 and 3, and the overlap gives one part.
it.each([
  ['Анна Белова', ['анн', 'бел'], '[Анн]а [Бел]ова'],
  ['anna.anna@example.com', ['anna'], '[anna].[anna]@example.com'],
  ['banana', ['ana'], 'b[anana]'],
  ['a+b (c)', ['+b', '(c', '.'], 'a[+b] [(c])'],
  ['Анна', ['', 'Борис'], 'Анна'],
  ['', ['a'], ''],
])('%s with %j: %s', (text, words, expected) => {
  const parts = splitByWords(text, words);
  expect(parts.map((part) => (part.isFound ? `[${part.text}]` : part.text)).join('')).toBe(expected);
});
