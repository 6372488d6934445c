/*
 * Renders into a real page to check that `renderNow` is synchronous, and that a failed first
 * render both throws and is repeated.
 */
import { beforeEach, expect, test } from 'vitest';
import { renderNow } from './renderNow';

const text = () => document.getElementById('root')?.textContent;

function Fragile({ isBroken }: { isBroken: () => boolean }) {
  if (isBroken()) throw new Error('no first page');
  return <p>Календарь</p>;
}

beforeEach(() => {
  document.body.innerHTML = '<div id="root"></div>';
});

test('the page is rendered when the function returns', () => {
  renderNow(<p>Календарь</p>, () => {});
  expect(text()).toBe('Календарь');
});

test('an error of the first render is thrown to the caller, and the page is rendered again', async () => {
  let isBroken = true;
  const recover = () => {
    isBroken = false;
  };
  // `recover` runs in a later timeout, so the component is still broken when the error is thrown,
  // and the recovered page has to be polled for.
  expect(() => renderNow(<Fragile isBroken={() => isBroken} />, recover)).toThrow('no first page');
  await expect.poll(text).toBe('Календарь');
});
