import { beforeEach, expect, test, vi } from 'vitest';
import { renderNow } from './renderNow';

function Broken(): never {
  throw new Error('no first page');
}

beforeEach(() => {
  document.body.innerHTML = '<div id="root"></div>';
});

test('the page stands when the function returns', () => {
  renderNow(<p>Календарь</p>);
  expect(document.getElementById('root')?.textContent).toBe('Календарь');
});

test('a failure of the first drawing reaches the caller', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => renderNow(<Broken />)).toThrow('no first page');
});
