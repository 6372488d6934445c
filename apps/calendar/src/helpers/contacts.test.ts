/*
 * Tests the contact search, the conversion of address book and messenger data to contacts, and the
 * format of request ids.
 */
import { expect, test } from 'vitest';
import { konvoReqId, resultToContacts, searchContacts, simpleContactsMap } from './contacts';

const contact = (name: string, email: string) => ({ name, email, nick: '' });

test('the search looks at name and e-mail in any letter case and stops at 20', () => {
  const anna = contact('Анна', 'anna@example.com');
  const boris = contact('Борис', 'B.Annin@example.com');
  const vera = contact('Вера', 'vera@example.com');
  // Boris matches only by his e-mail, since `B.Annin` contains `ann` in lower case. He comes first
  // because results keep the order of the list.
  expect(searchContacts('ANN', [vera, boris, anna])).toEqual([boris, anna]);
  expect(searchContacts('вЕР', [vera, boris, anna])).toEqual([vera]);

  const many = Array.from({ length: 25 }, (_, index) => contact(`Анна ${index}`, `${index}@example.com`));
  expect(searchContacts('', many)).toEqual(many.slice(0, 20));
});

test('a person in the address book becomes one contact per e-mail', () => {
  const item = { id: '7', display_name: 'Анна', nick: 'ann' };
  // The second item has no `emails` at all, and adds no contact instead of failing.
  expect(simpleContactsMap([{ ...item, emails: ['a@example.com', '', 'b@example.com'] }, item])).toEqual([
    { id: '7', name: 'Анна', nick: 'ann', email: 'a@example.com' },
    { id: '7', name: 'Анна', nick: 'ann', email: 'b@example.com' },
  ]);
});

test('a messenger response without results gives no contacts', () => {
  expect([null, {}, { results: {} }].map(resultToContacts)).toEqual([[], [], []]);
});

test('request ids to the messenger never repeat', () => {
  // A version 4 UUID, followed by the time in milliseconds, which has 13 digits.
  expect(konvoReqId()).toMatch(
    /^calendar_[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}-\d{13}$/,
  );
  // Both calls can fall in the same millisecond, so the random part has to make the difference.
  expect(konvoReqId()).not.toBe(konvoReqId());
});
