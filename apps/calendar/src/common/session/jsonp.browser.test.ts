/*
 * Loads real scripts through `data:` URLs, so that the browser's own loading drives `jsonp`
 * without a server.
 */
import { expect, test } from 'vitest';
import { jsonp } from './jsonp';

/** Returns the URL of a script that runs `code`. In it, `name` is the name of the callback. */
const makeScriptUrl = (code: string) =>
  `data:text/javascript,${encodeURIComponent(`((name) => { ${code} })(document.currentScript.src.split('cb=')[1]) //`)}?`;

const options = { callbackParam: 'cb', timeout: 5000 };
const callbacks = () => Object.keys(window).filter((name) => name.startsWith('jsonp_'));

test('resolves with the data that the callback gets, and removes the script and the callback', async () => {
  const scripts = document.scripts.length;
  await expect(jsonp(makeScriptUrl('window[name]({ ok: 1 })'), options)).resolves.toEqual({ ok: 1 });
  expect(document.scripts).toHaveLength(scripts);
  expect(callbacks()).toEqual([]);
});

test('rejects when the script cannot be loaded', async () => {
  await expect(jsonp('http://127.0.0.1:1/sdc', options)).rejects.toThrow('JSONP request failed');
});

// The script answers 100 ms after it runs, but the wait ends at 50 ms. From then on a substitute
// callback stays on `window` to absorb the late call. It removes itself only when called, so the
// test has to poll for the empty list.
test('rejects after the timeout, and ignores a late response', async () => {
  const late = makeScriptUrl('setTimeout(() => window[name](), 100)');
  await expect(jsonp(late, { ...options, timeout: 50 })).rejects.toThrow('timed out');
  await expect.poll(callbacks).toEqual([]);
});
