/*
 * Pins down which beginnings of a link `validateUrl` accepts, and at which size in bytes a text
 * becomes too long.
 */
import { expect, test } from 'vitest';
import { validateTextMaxSizeInBytes, validateUrl } from './validateText';

// Only the beginning counts, so words after a link pass, but a leading space fails. At least two
// non-space characters must follow the host label's dot: `a.bc` passes, `a.b` doesn't.
test.each([
  ['', true],
  ['https://example.ru', true],
  ['www.example.ru', true],
  ['https://www.example.ru', true],
  ['https://a.b.c', true],
  ['https://a.bc и ещё слова', true],
  ['https://a.b', false],
  ['example.ru', false],
  ['HTTPS://example.ru', false],
  ['https://wwwexample.ru', false],
  ['https://www.example', false],
  [' https://example.ru', false],
  ['ftp://example.ru', false],
  ['https://пример.рф', false],
  ['https://localhost', false],
])('the link "%s" is valid: %s', (link, isValid) => {
  expect(validateUrl(link)).toBe(isValid);
});

// The limit itself is excluded. A Cyrillic letter takes two bytes, so 127 of them make 254 bytes
// and pass, while 128 make 256 and fail.
test('a title may hold 255 bytes, which are fewer letters in Russian', () => {
  expect(validateTextMaxSizeInBytes('a'.repeat(255), 256)).toBe(true);
  expect(validateTextMaxSizeInBytes('a'.repeat(256), 256)).toBe(false);
  expect(validateTextMaxSizeInBytes('я'.repeat(127), 256)).toBe(true);
  expect(validateTextMaxSizeInBytes('я'.repeat(128), 256)).toBe(false);
});
