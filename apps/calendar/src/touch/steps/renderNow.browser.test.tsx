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

test('the page stands when the function returns', () => {
  renderNow(<p>Календарь</p>, () => {});
  expect(text()).toBe('Календарь');
});

test('a failure of the first drawing reaches the caller, and the page is drawn once more', async () => {
  let isBroken = true;
  const recover = () => {
    isBroken = false;
  };
  expect(() => renderNow(<Fragile isBroken={() => isBroken} />, recover)).toThrow('no first page');
  await expect.poll(text).toBe('Календарь');
});
