/*
 * Checks what leaves the logger when a log is exported: which values the cleaners mask, and what
 * the saved JSON looks like. The masking tests run one cleaner at a time on a single value, with
 * keys and texts that must match beside similar ones that must not. The export tests then send a
 * whole logger through `saveLogAsBlob` and parse the result, including values that JSON can't
 * represent directly.
 */
import { AxiosError, AxiosHeaders } from 'axios';
import { expect, it } from 'vitest';
import { noopCleaner } from './cleaners';
import { createLogger } from './createLogger';
import { createLogEntry } from './entry';
import { createCleaner, emailCleaner, saveLogAsBlob, secretCleaner, tokenCleaner } from './export';

const CUT = '<<CUT>>';

/**
 * Cleaners made by `createCleaner` take a whole entry, so the value is wrapped as its only
 * argument and unwrapped afterwards.
 */
const clean = (cleaner: typeof emailCleaner, value: unknown) =>
  createCleaner([cleaner])(createLogEntry('log', null, null, [value])).args[0];

it.each([
  [
    emailCleaner,
    ['email', 'Email', 'x-email', 'xemail', 'user_email', 'email.work'],
    ['userEmail', 'emails'],
  ],
  [tokenCleaner, ['token', 'x-token', 'csrf-token', 'x-csrf-token'], ['Token', 'x-csrf-token-id', 'mytoken']],
  [secretCleaner, ['plovrek', 'accessToken', 'refresh_token'], ['name']],
])('masks matching fields only (case %#)', (cleaner, masked, kept) => {
  for (const key of masked) {
    // Masking reaches down to the leaves: the object and the array below a matching key keep their
    // shape, and only the string is replaced. The second argument of `expect` names the key if the
    // check fails.
    expect(clean(cleaner, { [key]: { deep: ['a'] } }), key).toEqual({ [key]: { deep: [CUT] } });
    // Null stays null, so the export still shows that the field had no value.
    expect(clean(cleaner, { [key]: null })).toEqual({ [key]: null });
  }
  for (const key of kept) expect(clean(cleaner, { [key]: 'a' })).toEqual({ [key]: 'a' });
});

it.each([
  [emailCleaner, '/a?x=1&email=a@b.example&y=2', `/a?x=1&email=${CUT}&y=2`],
  [emailCleaner, '/a?user_email=a@b.example tail', `/a?user_email=${CUT} tail`],
  [emailCleaner, 'emails=1&myemail=2', 'emails=1&myemail=2'],
  [tokenCleaner, 'token=1&x-csrf-token=2&Token=3', `token=${CUT}&x-csrf-token=${CUT}&Token=3`],
  [secretCleaner, '/a?plovrek=1&access_token=2', `/a?plovrek=${CUT}&access_token=${CUT}`],
])('masks parameters inside text (case %#)', (cleaner, text, cleaned) =>
  expect(clean(cleaner, text)).toBe(cleaned),
);

it('does not hang on a long text without parameters', () => {
  // This makes 2.4 million characters with 400,000 ampersands, each a possible start of a
  // parameter. A pattern that scanned the rest of the text from each of them would need quadratic
  // time.
  const text = '&nbsp;'.repeat(400_000);
  expect(clean(emailCleaner, text)).toBe(text);
});

it('saves the log as a file', async () => {
  const logger = createLogger({}, () => ({}));
  logger.scope('request', { email: 'a@b.example' }, (scope) => {
    scope.add('answer', { status: undefined });
  });
  const blob = saveLogAsBlob({ logger, cleaner: createCleaner([emailCleaner]), detail: { id: 1 } });
  expect(blob.type).toBe('application/json;charset=utf-8');
  const text = await blob.text();
  const file = JSON.parse(text);
  expect(Object.keys(file)).toEqual(['ts', 'detail', 'logger']);
  // Formatting the parsed file again gives the same text, so this pins the indentation of two
  // spaces.
  expect(text).toBe(JSON.stringify(file, null, 2));
  const [entry] = file.logger.entries;
  // `parent` must not appear: it leads from a child back to its scope and would make the tree
  // circular.
  expect(Object.keys(entry)).toEqual([
    'cid',
    'ts',
    'type',
    'level',
    'badge',
    'label',
    'args',
    'meta',
    'entries',
  ]);
  expect(entry.args).toEqual(['request', { email: CUT }]);
  // JSON has no undefined, so the field `status` disappears.
  expect(entry.entries[0].args).toEqual(['answer', {}]);
});

it.each([
  ['with masks', createCleaner([secretCleaner])],
  ['without masks', noopCleaner],
])('exports whatever was logged, %s', async (_, cleaner) => {
  const circular: Record<string, unknown> = { id: 1 };
  // The loop passes through an array, so the marker is expected one level deeper, inside `self`.
  circular.self = [circular];
  const config = { headers: new AxiosHeaders({ authorization: 'secret' }), data: 'token=secret' };
  const error = new AxiosError('Network Error', 'ERR_NETWORK', config);
  const logger = createLogger({}, () => ({}));
  logger.add(circular, { error }, 10n, () => {}, new Date(0), new Error('text'));

  const text = await saveLogAsBlob({ logger, cleaner, detail: {} }).text();
  // The word occurs only in the request's `config`, within the headers and the body. It must be
  // absent even without masks, so the nested config itself may not be exported.
  expect(text).not.toContain('secret');
  const { args } = JSON.parse(text).logger.entries[0];
  // In the order of the `add` call: the function becomes null because JSON arrays can't skip an
  // item, and the plain error becomes an empty object because its message isn't enumerable.
  expect(args).toMatchObject([
    { id: 1, self: ['<<CIRCULAR>>'] },
    { error: { code: 'ERR_NETWORK' } },
    '10',
    null,
    '1970-01-01T00:00:00.000Z',
    {},
  ]);
});
