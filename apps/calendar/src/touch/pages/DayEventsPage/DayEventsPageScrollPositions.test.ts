import { afterEach, expect, it, vi } from 'vitest';
import { DayEventsPageScrollPositions } from './DayEventsPageScrollPositions';

const now = new Date(2026, 4, 7, 10, 20);

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('a day opens half an hour before its initial time, and later at its saved position, even at the top', () => {
  vi.useFakeTimers({ now });
  vi.stubGlobal('document', { documentElement: { scrollTop: 0 } });
  // One pixel for each minute, 100 pixels down the page.
  const wrapper = {
    current: { getBoundingClientRect: () => ({ top: 100, height: 1440 + 20 }) } as HTMLElement,
  };
  const positions = new DayEventsPageScrollPositions();
  const tomorrow = new Date(2026, 4, 8);

  // Today starts at 10:20, minute 620: 100 + 620 - 30 - 46 = 644. Tomorrow starts at 09:00, minute
  // 540, which gives 564.
  expect(positions.getInitialPosition(now, 1460, wrapper, '09:00')).toBe(100 + 10 * 60 + 20 - 30 - 46);
  expect(positions.getInitialPosition(tomorrow, 1460, wrapper, '09:00')).toBe(100 + 9 * 60 - 30 - 46);
  expect(positions.getInitialPosition(tomorrow, 1460, wrapper, '')).toBeNaN();
  expect(positions.getInitialPosition(tomorrow, 0, wrapper, '09:00')).toBe(0);

  expect(positions.isSaved(tomorrow)).toBe(false);
  // Saves the stubbed offset 0 at 15:00, yet the lookup by midnight finds it, because whole days
  // are compared. Saving 300 afterwards replaces this entry.
  positions.savePosition(new Date(2026, 4, 8, 15));
  expect(positions.isSaved(tomorrow)).toBe(true);
  positions.savePositionFor(tomorrow, 300);
  expect([...positions.positions]).toEqual([[tomorrow.toISOString(), 300]]);
  expect(positions.isSaved(now)).toBe(false);
});
