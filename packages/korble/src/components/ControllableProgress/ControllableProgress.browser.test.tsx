/*
 * Reads the arc of the progress ring from its computed style and checks where it starts, how it
 * moves and where it ends. Final states are polled, because the arc gets there over several
 * frames.
 */
import { describe, expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import ControllableProgress from './ControllableProgress';

/**
 * Written as `rgb()` because computed styles report colours in that form.
 */
const GREEN = 'rgb(13, 194, 104)';
const RED = 'rgb(237, 10, 52)';
const VIOLET = 'rgb(124, 92, 255)';

const getArc = (container: Element) => container.querySelectorAll('circle')[1]!;
const readArc = (container: Element) => {
  const { strokeDashoffset, stroke } = getComputedStyle(getArc(container));
  return { offset: Number.parseFloat(strokeDashoffset), stroke };
};

describe('ControllableProgress', () => {
  it('shows its first value at once, in a ring that fills its box', async () => {
    const { container } = await render(<ControllableProgress type="error" />);
    // 33.678 is 0.67 of the circumference of a circle with radius 8 (2π × 8 ≈ 50.265).
    expect(readArc(container)).toEqual({ offset: 33.678, stroke: RED });
    expect(container.querySelector('svg')!.getAttribute('viewBox')).toBe('10 10 20 20');
    expect(getArc(container).getAttribute('r')).toBe('8');
  });

  it('animates to a new value, through the colours of the values in between', async () => {
    const { container, rerender } = await render(<ControllableProgress type="blank" />);
    const seen: ReturnType<typeof readArc>[] = [];
    // Each change of the arc's attributes adds a reading, which captures the steps between the two
    // renders.
    const observer = new MutationObserver(() => seen.push(readArc(container)));
    observer.observe(getArc(container), { attributes: true });

    await rerender(<ControllableProgress type="success" />);
    expect(readArc(container).offset).toBeGreaterThan(0);
    await expect.poll(() => readArc(container)).toEqual({ offset: 0, stroke: GREEN });
    observer.disconnect();

    const offsets = seen.map(({ offset }) => offset);
    // `toSorted` returns a copy, so this compares the recorded order with a descending one: the
    // offset must never grow on the way.
    expect(offsets).toEqual(offsets.toSorted((a, b) => b - a));
    expect(seen.some(({ stroke }) => stroke === RED)).toBe(true);
  });

  it('ends at the value and in the colour of the last render, however fast they change', async () => {
    const { container, rerender } = await render(<ControllableProgress type="determinate" value={0} />);
    // There is no wait for the animation between these renders, so new values arrive while it may
    // still be running.
    for (const value of [0.5, 0, 0.2]) {
      await rerender(<ControllableProgress type="determinate" value={value} color={VIOLET} />);
    }
    await rerender(<ControllableProgress type="error" />);
    await expect.poll(() => readArc(container), { timeout: 5000 }).toEqual({ offset: 33.678, stroke: RED });

    await rerender(<ControllableProgress type="determinate" value={0.33} color={VIOLET} />);
    // Read without polling, so the colour must be right as soon as the render is done.
    expect(readArc(container).stroke).toBe(VIOLET);
  });
});
