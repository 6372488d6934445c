import { expect, it } from 'vitest';
import type { Breakpoints } from '../types';
import { processCustomMedia } from './customMedia';

const at = (widths: Record<string, number>): Breakpoints =>
  Object.fromEntries(
    Object.entries(widths).map(([name, breakpoint]) => [name, { breakpoint, adaptiveValue: 'regular' }]),
  );

it('divides the widths among two viewports', () => {
  expect(processCustomMedia({ breakpoints: at({ desktopS: 768, touch: 0 }) })).toEqual({
    widthTouch: '(max-width: 767px)',
    widthToTouch: '(max-width: 767px)',
    widthFromDesktopS: '(min-width: 768px)',
    widthDesktopS: '(min-width: 768px)',
  });
});

it('bounds a viewport in the middle on both sides', () => {
  const media = processCustomMedia({ breakpoints: at({ touch: 0, tablet: 600, desktopL: 1280 }) });
  expect(media).toMatchObject({
    widthFromTablet: '(min-width: 600px)',
    widthTablet: '(min-width: 600px) and (max-width: 1279px)',
    widthToTablet: '(max-width: 1279px)',
    widthDesktopL: '(min-width: 1280px)',
  });
  expect(media).not.toHaveProperty('widthToDesktopL');
});

it('returns no media queries for fewer than two breakpoints', () => {
  expect(processCustomMedia({})).toEqual({});
  expect(processCustomMedia({ breakpoints: at({ touch: 0 }) })).toEqual({});
});
