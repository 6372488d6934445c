/*
 * Checks the conversion of CSS lengths to px in a real browser.
 */
import { expect, it } from 'vitest';
import { getCssWidth } from './getCssWidth';

it('measures an expression on an element that is not shown', () => {
  const element = document.createElement('div');
  element.style.display = 'none';
  document.body.append(element);
  // The variable is undefined here, so 4px applies: 4 * 2.5 + 1 = 11.
  expect(getCssWidth({ element, widthCalc: 'calc(var(--orvelui--x1, 4px) * 2.5 + 1px)' })).toBe(11);
  expect(getCssWidth({ element, widthCalc: '' })).toBe(0);
});
