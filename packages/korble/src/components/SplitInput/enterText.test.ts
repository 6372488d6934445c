import { expect, it } from 'vitest';
import { enterText } from './enterText';

it.each<[string, Parameters<typeof enterText>, string, number]>([
  ['a digit moves on', ['    ', 0, '5'], '5   ', 1],
  ['a digit typed behind the one there replaces it', ['5   ', 0, '56', '6'], '6   ', 1],
  ['a run pasted behind the digit there replaces it', ['2     ', 0, '20012', '0012'], '0012  ', 4],
  ['the last cell keeps its first digit', ['1234', 3, '46', '6'], '1234', 3],
  ['also when what was pasted makes it no number', ['1234', 3, '', '6'], '1234', 3],
  ['a pasted run fills the cells behind', ['      ', 1, '1234'], ' 1234 ', 5],
  ['what does not fit is dropped', ['    ', 0, '1234567'], '1234', 3],
  ['a deletion stays', ['1234', 1, ''], '1 34', 1],
])('%s', (_, args, value, next) => {
  expect(enterText(...args)).toEqual({ value, next });
});
