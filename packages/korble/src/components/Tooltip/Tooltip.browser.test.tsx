/*
 * Drives tooltips with a real pointer and checks when their bubbles come and go. Two neighbours on
 * one page show how tooltips affect each other. Delays are chosen well above or below the waits,
 * so that a timer that should have been cancelled would be noticed.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Tooltip, { type TooltipProps } from './Tooltip';

const Hint = ({ name, ...props }: TooltipProps & { name: string }) => (
  <Tooltip inline overlay={`about ${name}`} {...props}>
    <button type="button">{name}</button>
  </Tooltip>
);

/**
 * The props go to the first tooltip alone; the second keeps the defaults and thus has no delay.
 */
const Page = (props: TooltipProps) => (
  <div style={{ padding: 100, display: 'flex', gap: 200 }}>
    <Hint name="first" {...props} />
    <Hint name="second" />
    <span>elsewhere</span>
  </div>
);

/**
 * Exact, because the bubble's "about first" contains the button's name too.
 */
const hover = (name: string) => userEvent.hover(page.getByText(name, { exact: true }));
/**
 * Searches the whole body, so it also finds bubbles rendered into another container. A hidden
 * bubble isn't in the DOM at all.
 */
const isShown = (name: string) => document.body.textContent!.includes(`about ${name}`);
const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

it('shows while the pointer is there, one bubble at a time, whatever its delay', async () => {
  await render(<Page delay={5000} />);
  await hover('first');
  expect(isShown('first')).toBe(true);
  await hover('second');
  // The first would stay for 5 seconds, but showing another tooltip hides it by force, which skips
  // the delay.
  expect([isShown('first'), isShown('second')]).toEqual([false, true]);
  await hover('elsewhere');
  expect(isShown('second')).toBe(false);
});

it('stays for its delay, and stays open when the pointer comes back in time', async () => {
  await render(<Page delay={400} />);
  await hover('first');
  await hover('elsewhere');
  expect(isShown('first')).toBe(true);
  await hover('first');
  // Longer than the delay of 400 ms, so the bubble would be gone if coming back hadn't cancelled
  // the timer.
  await wait(600);
  expect(isShown('first')).toBe(true);
  await hover('elsewhere');
  await expect.poll(() => isShown('first')).toBe(false);
});

it('shows nothing when the pointer leaves before the bubble was due, clicks included', async () => {
  await render(<Page showByClick delayBeforeAnimation={300} />);
  await hover('first');
  // Restarts the 300 ms of the enter timer; leaving must cancel this second timer as well.
  await page.getByText('first').click();
  await hover('elsewhere');
  await wait(500);
  expect(isShown('first')).toBe(false);
  await hover('first');
  await expect.poll(() => isShown('first')).toBe(true);
});

it('does not come back when the pointer leaves right after a click', async () => {
  await render(<Page showByClick delayBeforeAnimation={200} />);
  await hover('first');
  await expect.poll(() => isShown('first')).toBe(true);
  await page.getByText('first', { exact: true }).click();
  await hover('elsewhere');
  // The click starts the 200 ms timer again although the bubble is visible. The loop watches for
  // at least 20 * 15 = 300 ms and checks at each step, so that even a brief return is noticed.
  for (let step = 0; step < 20; step++) {
    expect(isShown('first')).toBe(false);
    await wait(15);
  }
});

it('hides when another tooltip is mounted', async () => {
  const draw = (isThirdThere: boolean) => (
    <div>
      <Page delay={5000} />
      {isThirdThere && <Hint name="third" />}
    </div>
  );
  const { rerender } = await render(draw(false));
  await hover('first');
  // A mere re-render must not hide the bubble; only the mounting of a further tooltip does.
  await rerender(draw(false));
  expect(isShown('first')).toBe(true);
  await rerender(draw(true));
  expect(isShown('first')).toBe(false);
});

it('closes when the pointer moves onto a bubble in another element, not onto one in place', async () => {
  const { rerender } = await render(<Page placement="rightTop" overlayContainer={document.body} />);
  const bubble = page.getByText('about first');
  await hover('first');
  await bubble.hover();
  // The bubble lies outside the wrapper's DOM element, so the next check, within about 100 ms,
  // finds that the wrapper isn't hovered. In place, the bubble is the wrapper's descendant and
  // keeps it hovered.
  await expect.poll(() => isShown('first')).toBe(false);

  await rerender(<Page placement="rightTop" />);
  await hover('first');
  // The pointer jumps over the gap between the button and the bubble, which belongs to neither.
  await bubble.hover();
  // Long enough for two of the checks, which are 100 ms apart.
  await wait(250);
  expect(isShown('first')).toBe(true);
});

it('shows or hides the bubble by `visible`, regardless of the pointer', async () => {
  const { rerender } = await render(<Page visible />);
  // Showing the second forces the first to hide, but that changes just its state, over which
  // `visible` takes precedence.
  await hover('second');
  expect(isShown('first')).toBe(true);
  await rerender(<Page visible={false} />);
  await hover('first');
  expect(isShown('first')).toBe(false);
});

it('has a cross only with `promo` and `onClose`', async () => {
  const onClose = vi.fn();
  const { rerender } = await render(<Page visible onClose={onClose} />);
  const findCross = () => document.querySelector('[data-test-id="cross"]');
  expect(findCross()).toBeNull();
  await rerender(<Page visible promo paddingsMode="none" onClose={onClose} />);
  await page.elementLocator(findCross()!).click();
  expect(onClose).toHaveBeenCalledOnce();
  // The promo padding wins over `paddingsMode="none"`, because its selector has two classes.
  expect(getComputedStyle(findCross()!.parentElement!).padding).toBe('20px');
});

// The viewport's size outlasts a test, so the narrow one set below must be undone.
afterEach(() => page.viewport(1024, 700));

// The two containers cover both ways of rendering: in place, and through a portal.
it.each([undefined, document.body])(
  'shows nothing on touch screens if only meant for desktop: in %o',
  async (container) => {
    await render(<Page visible onlyDesktop overlayContainer={container} />);
    await expect.element(page.getByText('about first')).toBeVisible();
    await page.viewport(360, 700);
    await expect.element(page.getByText('about first')).not.toBeVisible();
  },
);
