/*
 * Checks the new value and the next focused cell for typing, pasting and deleting, including the
 * limits at the last cell.
 */
import { expect, it } from 'vitest';
import { enterText } from './enterText';

it.each<[string, Parameters<typeof enterText>, string, number]>([
  ['a digit moves the focus to the next cell', ['    ', 0, '5'], '5   ', 1],
  ['a digit typed after the existing one replaces it', ['5   ', 0, '56', '6'], '6   ', 1],
  ['digits pasted after the existing one replace it', ['2     ', 0, '20012', '0012'], '0012  ', 4],
  ['the last cell keeps its digit if another one is typed after it', ['1234', 3, '46', '6'], '1234', 3],
  ['the last cell keeps its digit if the input becomes invalid', ['1234', 3, '', '6'], '1234', 3],
  ['pasted digits fill the following cells', ['      ', 1, '1234'], ' 1234 ', 5],
  ['pasted digits that do not fit are dropped', ['    ', 0, '1234567'], '1234', 3],
  ['a deletion keeps the focus in its cell', ['1234', 1, ''], '1 34', 1],
])('%s', (_, args, value, next) => {
  // Rows without a fourth argument use the whole text as inserted. A deletion has an empty text,
  // which becomes a blank and leaves the index unchanged.
  expect(enterText(...args)).toEqual({ value, next });
});
