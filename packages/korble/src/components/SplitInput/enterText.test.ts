import { expect, it } from 'vitest';
import { enterText } from './enterText';

it.each<[string, [value: string, index: number, text: string], string, number]>([
  ['a digit moves on', ['    ', 0, '5'], '5   ', 1],
  ['a digit typed behind the one there replaces it', ['5   ', 0, '56'], '6   ', 1],
  ['so does one typed before it', ['5   ', 0, '65'], '6   ', 1],
  ['the last cell keeps its first digit', ['1234', 3, '46'], '1234', 3],
  ['a pasted run fills the cells behind', ['      ', 1, '1234'], ' 1234 ', 5],
  ['what does not fit is dropped', ['    ', 0, '1234567'], '1234', 3],
  ['a deletion stays', ['1234', 1, ''], '1 34', 1],
])('%s', (_, args, value, next) => {
  expect(enterText(...args)).toEqual({ value, next });
});
