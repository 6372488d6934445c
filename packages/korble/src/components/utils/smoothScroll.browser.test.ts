import { beforeAll, beforeEach, expect, it } from 'vitest';
import { installSmoothScroll } from './smoothScroll';

let block: HTMLElement;

beforeAll(installSmoothScroll);

beforeEach(() => {
  document.body.innerHTML =
    '<div style="height: 100px; overflow: auto"><div style="height: 900px"></div><p style="height: 100px; margin: 0"></p></div>';
  block = document.body.firstElementChild as HTMLElement;
});

it.each<[string, () => void, number]>([
  ['scrollTo', () => block.scrollTo({ top: 500, behavior: 'smooth' }), 500],
  ['scrollBy', () => block.scrollBy({ top: 300, behavior: 'smooth' }), 350],
  ['scrollIntoView', () => block.querySelector('p')!.scrollIntoView({ behavior: 'smooth' }), 900],
])('%s scrolls smoothly to its target', async (_, scroll, aim) => {
  block.scrollTo(0, 50);
  expect(block.scrollTop).toBe(50);
  scroll();
  expect(block.scrollTop).toBe(50);
  await expect
    .poll(() => block.scrollTop, { interval: 16 })
    .toSatisfy((top: number) => top > 50 && top < aim);
  await expect.poll(() => block.scrollTop).toBe(aim);
});

it('stops when something else scrolls the block', async () => {
  block.scrollTo({ top: 800, behavior: 'smooth' });
  // The animation must be well past 10, or else setting 10 isn't noticed as a jump.
  await expect.poll(() => block.scrollTop, { interval: 16 }).toBeGreaterThan(100);
  block.scrollTop = 10;
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(block.scrollTop).toBe(10);
});
