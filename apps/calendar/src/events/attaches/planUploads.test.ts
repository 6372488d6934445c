/*
 * Checks how picked files are named and which of them fit the size limit, calling the functions
 * directly without rendering or a cloud.
 */
import { describe, expect, it } from 'vitest';
import { AttachErrorType, makeEntry } from './CloudAttachEntry';
import { getFileExtension, makeUniqueFileName, normalizeFileName } from './cloudFileNames';
import { planUploads } from './planUploads';

/**
 * A power of two, so multiplying a size by it and dividing again returns exactly 0.4 or 0.3.
 */
const GB = 1024 ** 3;
/**
 * The cast is enough because `planUploads` reads only these two properties.
 */
const makeFile = (name: string, size = 1) => ({ name, size }) as File;

describe('names', () => {
  // Only a single digit in parentheses counts as a number, so `a(9)` becomes `a(10)`, but `a(10)`
  // is taken as a whole and gets `(1)`.
  it.each([
    [['a.pdf'], 'a.pdf', 'a(1).pdf'],
    [['a(1).pdf'], 'a(1).pdf', 'a(2).pdf'],
    [['a(9).pdf'], 'a(9).pdf', 'a(10).pdf'],
    [['a(10).pdf'], 'a(10).pdf', 'a(10)(1).pdf'],
    [['a.pdf', 'a(1).pdf'], 'a.pdf', 'a(2).pdf'],
    [['README'], 'README', 'README(1)'],
    [['b.pdf'], 'a.pdf', 'a.pdf'],
  ])('with %j taken, %s is named %s', (taken, name, expected) => {
    expect(makeUniqueFileName(name, new Set(taken))).toBe(expected);
  });

  it.each([
    ['Photo.JPG', 'Photo.jpg', 'jpg'],
    ['.profile', '.profile', undefined],
    ['a.', 'a.', undefined],
  ])('%s is uploaded as %s', (name, expected, extension) => {
    expect(normalizeFileName(name)).toBe(expected);
    expect(getFileExtension(name)).toBe(extension);
  });

  it('are unique among files that are picked together', () => {
    // `a.TXT` is first normalised to the taken `a.txt` and becomes `a(1).txt`, which pushes the
    // third file on to `a(2).txt`.
    const { uploads } = planUploads([], [makeFile('a.txt'), makeFile('a.TXT'), makeFile('a(1).txt')]);
    expect(uploads.map(({ entry }) => entry.name)).toEqual(['a.txt', 'a(1).txt', 'a(2).txt']);
  });
});

// Reaching 2 GB is already too much. In the second case, 1.5 + 0.4 = 1.9 fits, and 0.3 more would
// make 2.2.
it.each([
  ['whose size equals the limit', 0, [2], [], [2]],
  ['in the order in which they were picked', 0, [1.5, 0.4, 0.3], [1.5, 0.4], [0.3]],
  ['added to a list that already exceeds it', 3, [0.1], [], [0.1]],
])('the size limit applies to files %s', (_, listed, picked, uploaded, rejected) => {
  const entries = listed ? [makeEntry({ name: 'film', size: listed * GB })] : [];
  const plan = planUploads(
    entries,
    picked.map((size, index) => makeFile(`${index}`, size * GB)),
  );
  expect(plan.uploads.map(({ entry }) => entry.size / GB)).toEqual(uploaded);
  expect(plan.overSized.map(({ size }) => size / GB)).toEqual(rejected);
  expect(plan.overSized.every(({ error }) => error === AttachErrorType.OverSized)).toBe(true);
});
