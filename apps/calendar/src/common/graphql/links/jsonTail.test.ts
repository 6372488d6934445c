/*
 * Checks `jsonTail` against a plain slice of the full text, and checks its masking.
 */
import { expect, it } from 'vitest';
import { jsonTail } from './jsonTail';

it('equals the end of the full JSON text', () => {
  const value = {
    a: [],
    b: {},
    events: [{ title: 'Привет "мир"', n: 1 }, { list: [null, true, 'x'] }],
    z: 'end',
  };
  const text = JSON.stringify(value);
  // One step past the text's length covers a limit that cuts nothing off.
  for (let length = 1; length <= text.length + 1; length += 1) {
    expect(jsonTail(value, length)).toBe(text.slice(-length));
  }
  expect(jsonTail(undefined, 10)).toBe('');
});

it("doesn't reveal the end of a secret", () => {
  const calendar = { title: 'Курсы', sync: { URL: 'https://host/private.ics' } };
  // The masked end has 17 characters, so `L":` fills it up to 20.
  expect(jsonTail({ calendar }, 20)).toBe('"https://host"}}}'.padStart(20, 'L":'));
});
