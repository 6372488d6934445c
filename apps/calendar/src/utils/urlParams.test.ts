/*
 * Runs `getUrlParams` on a table of URLs, each with the names, values and value types expected
 * from it.
 */
import { expect, test } from 'vitest';
import { getUrlParams } from './urlParams';

// Text that is valid JSON changes its type: `1e3` becomes 1000, but `007` isn't valid and stays
// text. Ids keep number-like text, yet `null` still becomes null. Numbers above 9007199254740991
// stay text, and so does `100%`, which can't be decoded.
test.each([
  ['?a=1&a=2', { a: 2 }],
  ['?flag&b=x', { b: 'x' }],
  ['?x=', { x: '' }],
  ['?n=007&e=1e3&t=true&v=null', { n: '007', e: 1000, t: true, v: null }],
  ['?s=%22q%22', { s: '"q"' }],
  ['?a=1#top', { a: '1#top' }],
  ['/page#/day?x=5', { x: 5 }],
  ['?plus=a+b&cyr=%D1%8F', { plus: 'a+b', cyr: 'я' }],
  [
    '?uid=1234e005&calendar=10.50&recurrenceId=20220615&other=10.50',
    { uid: '1234e005', calendar: '10.50', recurrenceId: '20220615', other: 10.5 },
  ],
  ['?recurrenceId=null', { recurrenceId: null }],
  [
    '?big=12345678901234567890&small=9007199254740991',
    { big: '12345678901234567890', small: 9007199254740991 },
  ],
  ['?broken=100%&next=1', { broken: '100%', next: 1 }],
])('reads %s', (url, expected) => {
  expect(getUrlParams(url)).toEqual(expected);
});
