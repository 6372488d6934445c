/*
 * Checks how `parseFileName` splits names and picks types, including names with a leading, a
 * trailing or no dot.
 */
import { expect, test } from 'vitest';
import { parseFileName } from './fileNameAsWritten';

// The "constructor" row would catch a type lookup in a plain object, which inherits a member of
// that name.
test.each([
  ['report.PDF', 'report', 'PDF', 'UNKNOWN'],
  ['archive.tar.gz', 'archive.tar', 'gz', 'ARCHIVE'],
  ['data.tsv', 'data', 'tsv', 'VIDEO'],
  ['notes.md', 'notes', 'md', 'UNKNOWN'],
  ['a.constructor', 'a', 'constructor', 'UNKNOWN'],
  ['memo.', 'memo', '', 'UNKNOWN'],
  ['.profile', '', 'profile', 'UNKNOWN'],
  ['README', 'README', '', 'UNKNOWN'],
])('%s is shown as "%s" and "%s", and is %s', (name, base, extension, type) => {
  expect(parseFileName(name)).toEqual({ base, extension, type });
});
