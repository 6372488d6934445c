import { describe, expect, it } from 'vitest';
import { mask, maskText } from './mask';

describe('maskText', () => {
  it.each([
    ['https://host/day?plovrek=12ab&theme=dark#top', 'https://host/day?plovrek=<<CUT>>&theme=dark#top'],
    ['https://host/#access_token=s.e-c_r%2Fet&state=1', 'https://host/#access_token=<<CUT>>&state=1'],
    ['went to /?X-CSRF-Token=abc today', 'went to /?X-CSRF-Token=<<CUT>> today'],
    [
      '/login?page=https%3A%2F%2Fh%2F%3Fplovrek%3D12ab%26a%3D1&x=1',
      '/login?page=https%3A%2F%2Fh%2F%3Fplovrek%3D<<CUT>>&x=1',
    ],
    ['{"access_token":"secret","expires":3600}', '{"access_token":"<<CUT>>","expires":3600}'],
    ['{"body":"{\\"refreshToken\\": \\"secret\\"}"}', '{"body":"{\\"refreshToken\\": \\"<<CUT>>\\"}"}'],
    ['{"token":"se\\/cr\\u002bet","a":"b"}', '{"token":"<<CUT>>","a":"b"}'],
    ['{"plovrek":123456}', '{"plovrek":<<CUT>>}'],
    ['["l","?plovrek=<<CUT>>"] {"v":1}', '["l","?plovrek=<<CUT>>"] {"v":1}'],
    ['token_invalid: log in again', 'token_invalid: log in again'],
    ['GET https://anna:p%40ss,wo:rd@host:8080/a?b=c@d', 'GET https://host:8080/a?b=c@d'],
    ['/?from=https%3A%2F%2Fanna%3Apass%40host%2Fa&to=b@c', '/?from=https%3A%2F%2Fhost%2Fa&to=b@c'],
    [
      'https://h/calendar/import/https%3A%2F%2Fanna%3Apass%40host%2Fprivate.ics%3Fkey%3D1?theme=dark',
      'https://h/calendar/import/https%3A%2F%2Fhost?theme=dark',
    ],
    [
      '/login?page=https%3A%2F%2Fh%2Fcalendar%2Fimport%2Fhttps%253A%252F%252Fhost%252Fprivate.ics&x=1',
      '/login?page=https%3A%2F%2Fh%2Fcalendar%2Fimport%2Fhttps%3A%2F%2Fhost&x=1',
    ],
    ['/calendar/import/www.host.example%2Fprivate.ics', '/calendar/import/<<CUT>>'],
    ['{"sync":{"URL":"https://host/private.ics"}}', '{"sync":{"URL":"https://host"}}'],
    [
      '"{\\"variables\\":{\\"url\\":\\"https://host/private\\"}}"',
      '"{\\"variables\\":{\\"url\\":\\"https://host\\"}}"',
    ],
  ])('%s', (text, masked) => {
    expect(maskText(text)).toBe(masked);
    // Masking the result again must not change it, because a masked line may be quoted in another.
    expect(maskText(masked)).toBe(masked);
  });

  it.each(['token', '//a', '%2F', '%2F%2Fa', '"URL'])('does not hang on a long text of %s', (part) => {
    const text = part.repeat(400_000);
    expect(maskText(text) === text).toBe(true);
  });
});

describe('mask', () => {
  it('masks secret fields at any depth without changing the original', () => {
    const from = new Date(0);
    const original = {
      plovrek: 12,
      request: [{ headers: { Authorization: 'Bearer secret' }, url: new URL('https://host/?token=a') }],
      from,
      access_token: null,
    };
    const before = structuredClone({ ...original, request: null });

    expect(JSON.stringify(mask(original))).toBe(
      '{"plovrek":"<<CUT>>","request":[{"headers":{"Authorization":"<<CUT>>"},"url":"https://host/?token=<<CUT>>"}],' +
        '"from":"1970-01-01T00:00:00.000Z","access_token":null}',
    );
    expect({ ...original, request: null }).toEqual(before);
  });

  it('reduces the link of an imported calendar to its origin', () => {
    const link = 'https://anna:pass@host/private.ics';
    const operations = [{ variables: { url: link } }, { variables: { input: { sync: { URL: link } } } }];
    expect(mask([...operations, { url: '/graphql' }, { URL: null }, { URL: 'private' }])).toEqual([
      { variables: { url: 'https://host' } },
      { variables: { input: { sync: { URL: 'https://host' } } } },
      { url: '/graphql' },
      { URL: null },
      { URL: '<<CUT>>' },
    ]);
  });

  it('keeps the fields of an error and masks its message', () => {
    const error = Object.assign(new Error('no answer from /?token=abc'), { code: 7 });
    expect(mask(error)).toMatchObject({ name: 'Error', message: 'no answer from /?token=<<CUT>>', code: 7 });
  });

  it.each([
    ['Get "https://anna:pass@host/private.ics?key=1": 404', 'Get "https://host": 404'],
    [
      '{"message":"no calendar at https:\\/\\/host\\/private.ics"}',
      '{"message":"no calendar at https://host"}',
    ],
    ['no calendar at www.host.example/private', 'no calendar at <<CUT>>'],
    [
      'Error: not found: https://host/private.ics\n    at load (https://page/app.js:12:34)\nread@https://page/app.js:5:6',
      'Error: not found: https://host\n    at load (https://page/app.js:12:34)\nread@https://page/app.js:5:6',
    ],
    [
      'Error loading https://page/form.js from https://page/app.js: no line end at https://host/private.ics:12:34',
      'Error loading https://page/form.js from https://page/app.js: no line end at https://host',
    ],
    [
      '{"stack":"Error: https://host/private.ics\\n    at load (https:\\/\\/page\\/app.js:12:34)\\n    at read"}',
      '{"stack":"Error: https://host\\n    at load (https:\\/\\/page\\/app.js:12:34)\\n    at read"}',
    ],
  ])('reduces URLs in error texts to their origin, except those of scripts: %s', (text, masked) => {
    expect(mask({ errors: [{ message: text }], stack: text, url: text })).toEqual({
      errors: [{ message: masked }],
      stack: masked,
      url: maskText(text),
    });
    expect(mask({ message: masked })).toEqual({ message: masked });
  });

  it('copies a record that contains itself', () => {
    const record: Record<string, unknown> = { token: 'secret' };
    record.self = record;
    const masked = mask(record) as typeof record;
    expect(masked.token).toBe('<<CUT>>');
    expect(masked.self).toBe(masked);
  });

  it('does not throw when a value cannot be read', () => {
    const value = {
      get field() {
        throw new Error('gone');
      },
    };
    expect(mask(value)).toBe('unreadable value: Error: gone');
  });
});
