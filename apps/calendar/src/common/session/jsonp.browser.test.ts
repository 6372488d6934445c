import { expect, test } from 'vitest';
import { jsonp } from './jsonp';

/** A script that runs `code` with its callback, whose name stands in the script's address. */
const answering = (code: string) =>
  `data:text/javascript,${encodeURIComponent(`((name) => { ${code} })(document.currentScript.src.split('cb=')[1]) //`)}?`;

const options = { callbackParam: 'cb', timeout: 5000 };
const callbacks = () => Object.keys(window).filter((name) => name.startsWith('jsonp_'));

test('resolves with what the answer hands to the callback, and leaves nothing behind', async () => {
  const scripts = document.scripts.length;
  await expect(jsonp(answering('window[name]({ ok: 1 })'), options)).resolves.toEqual({ ok: 1 });
  expect(document.scripts).toHaveLength(scripts);
  expect(callbacks()).toEqual([]);
});

test('rejects when the script cannot be loaded', async () => {
  await expect(jsonp('http://127.0.0.1:1/sdc', options)).rejects.toThrow('JSONP request failed');
});

test('rejects in time; an answer that comes later does no harm', async () => {
  const late = answering('setTimeout(() => window[name](), 100)');
  await expect(jsonp(late, { ...options, timeout: 50 })).rejects.toThrow('timed out');
  await expect.poll(callbacks).toEqual([]);
});
