/*
 * Checks which addresses `findEmails` extracts and which words it leaves over. A row holds the
 * input, the expected names without their common domain, and the expected rest.
 */
import { expect, test } from 'vitest';
import { findEmails } from './findEmails';

test.each([
  ['a@x.example b@x.example\u00a0c@x.example\nd@x.example', 'a b c d', ''],
  ['a@x.example,b@x.example; c@x.example ;\r\n', 'a b c', ''],
  [' a@x.example. ', 'a', ''],
  ['a@x.example, A@X.example', 'a', ''],
  ['Anna Smith <a@x.example>, "Brown, Bob" <b@x.example> Carl <c@x.example>', 'a b c', ''],
  ['Anna Smith\ta@x.example Bob b@x.example', 'a b', ''],
  [`'a@x.example' <a@x.example>`, 'a', ''],
  ['mailto:a@x.example [b@x.example] Anna<c@x.example> d@x.example:', 'a b c d', ''],
  ["a@x.example/b@x.example o'neil+x/y@x.example", "a b o'neil+x/y", ''],
  ['a@x.example|b@x.example Anna(c@x.example)', '', 'a@x.example|b@x.example Anna(c@x.example)'],
  ['a@x.example, b@x Carl <c@x.example> Dora', 'a c', 'b@x Dora'],
  ['\u202aa@x.example\u202c\u200b', 'a', ''],
  ['Anna Smith', '', 'Anna Smith'],
  ['', '', ''],
])('%j', (text, names, rest) => {
  const found = findEmails(text);
  expect([found.emails.map((email) => email.replace('@x.example', '')).join(' '), found.rest]).toEqual([
    names,
    rest,
  ]);
});
