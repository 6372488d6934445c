import { afterEach, expect, it } from 'vitest';
import { getDeclarations } from '../themes/calendar/cssVars/declarations';

const frames: HTMLIFrameElement[] = [];

afterEach(() => {
  for (const frame of frames.splice(0)) {
    frame.remove();
  }
});

const openPage = (width: number, markup = '') => {
  const frame = document.createElement('iframe');
  frame.style.width = `${width}px`;
  frame.style.border = '0';
  document.body.append(frame);
  frames.push(frame);
  const page = frame.contentDocument!;
  page.head.append(Object.assign(page.createElement('style'), { textContent: getDeclarations() }));
  page.body.innerHTML = markup;
  return page;
};

const read = (element: Element, property: string) =>
  element.ownerDocument.defaultView!.getComputedStyle(element).getPropertyValue(property).trim();

it.each([
  [767, '48px', '24px'],
  [768, '40px', '32px'],
])('uses the sizes for a width of %i px', (width, fieldHeight, headingSize) => {
  const page = openPage(width, '<p class="orvelui--font_h1"></p>');
  expect(read(page.body, '--orvelui--size_field_height')).toBe(fieldHeight);
  expect(read(page.querySelector('p')!, 'font-size')).toBe(headingSize);
});

it('keeps the density set by a class instead of following the width', () => {
  const page = openPage(
    1000,
    '<div class="orvelui--force-touch"></div><p class="orvelui--font_h1--regular"></p>',
  );
  expect(read(page.querySelector('div')!, '--orvelui--size_field_height')).toBe('48px');
  expect(read(page.querySelector('p')!, 'font-size')).toBe('24px');
});
