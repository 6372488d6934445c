/*
 * Renders a day in a real browser and checks the layout, hit testing, scrolling and focus that
 * result. `show` fills in default props, `find` reaches a block by its event's uri, `tap` turns a
 * time of day into a click at that height, and `frames` waits for the renders that follow size or
 * scroll changes. The expected pixels depend on the viewport and theme set up before the tests. By
 * default a day is about 2448px high, so an hour takes 102px and 10 minutes take 17px.
 */
import { AttendeeStatus, MILLISEC_IN_DAY } from '@quillon/calendar-api';
import { lightFormat } from 'date-fns';
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { at, testEvent } from '../../../testing/gridEvent';
import { setTheme } from '../../../testing/theme';
import type { Interval } from '../geometry/interval';
import { GridDay, type GridDayProps } from './GridDay';

// The width matters as well as the height: GridDay uses the window's width to decide whether a
// block has room for its times.
beforeAll(async () => {
  await page.viewport(360, 760);
});

// Some tests enlarge the text and many scroll the page. Both would outlive the test and shift the
// pixels that the next one measures.
beforeEach(() => {
  setTheme();
  window.scrollTo(0, 0);
});
afterEach(() => window.scrollTo(0, 0));

/**
 * A test's props come last and so replace these defaults. `day` is 15:00 rather than midnight,
 * which also covers that its time of day doesn't matter.
 */
const show = (props: Partial<GridDayProps>) =>
  render(
    <GridDay events={[]} fullDayEvents={[]} day={at('15:00')} currentTime={at('18:00')} isTouch {...props} />,
  );

/**
 * Gives the event's block. The cell around it, its `parentElement`, carries the position and size.
 * For an unknown uri the result is null despite the `!`, and the test throws on first use.
 */
const find = (uri: string) => document.querySelector<HTMLElement>(`[data-uri="${uri}"]`)!;

/**
 * Size observers report after a frame's animation callbacks, so one frame isn't enough to see what
 * their reports change. The timeout then lets the second frame finish.
 */
const frames = () =>
  new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(resolve))));

/** Taps the column at a time of day, `left` pixels from its left edge. */
function tap(time: string, left: number, scrollTop = 900) {
  // The scroll must come before the measuring, since the column's rectangle is relative to the
  // viewport. It must also bring the point into view: outside the viewport `elementFromPoint`
  // returns null.
  window.scrollTo(0, scrollTop);
  const column = document.querySelector('[data-day]')!.getBoundingClientRect();
  // 10:20 is 620 of 1440 minutes, so the part is 0.4306 and the point lies about 1054px below the
  // column's top.
  const part = (at(time).getTime() - at('0:00').getTime()) / MILLISEC_IN_DAY;
  const [clientX, clientY] = [column.left + left, column.top + part * column.height];
  // Clicks whatever is topmost at the point, as a real tap would, instead of choosing the layer
  // that should react.
  const target = document.elementFromPoint(clientX, clientY)!;
  // React listens at its root, so the click has to bubble to reach a handler.
  target.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX, clientY }));
}

it('places overlapping events side by side', async () => {
  // A to E form one group, at most three side by side. A overlaps all the others; D follows B in
  // the same column, next to C. E starts after C and D have ended, so it can take both of their
  // columns: two thirds. F starts just as the group ends and gets the full width.
  const times = {
    A: '9:00-12:00',
    B: '9:00-10:00',
    C: '9:30-10:30',
    D: '10:00-11:00',
    E: '11:00-12:00',
    F: '12:00-13:00',
    P: '13:00-13:05',
    Q: '13:10-13:30',
  };
  await show({ events: Object.entries(times).map(([title, time]) => testEvent(title, time)) });
  const widths = Object.keys(times).map((uri) => find(uri).parentElement!.style.width);
  // P lasts 5 minutes but is laid out as 15, until 13:15. It therefore overlaps Q, which starts at
  // 13:10, and each gets half.
  expect(widths).toEqual(['33.33%', '33.33%', '33.33%', '33.33%', '66.67%', '100%', '50%', '50%']);
  // Three of 24 hours are an eighth of the column: 2448 / 8 = 306.
  expect(find('A').parentElement!.offsetHeight).toBe(306);
});

describe('a tap', () => {
  // Leaves a gap of 15 minutes, shorter than the half hour that a tap proposes by default.
  const events = [testEvent('above', '9:00-10:10'), testEvent('below', '10:25-11:00')];

  it('on free time proposes the gap between two events, or the half hour if it is beside the events', async () => {
    const proposals: string[] = [];
    const tops: number[] = [];
    const onFreeTimeClick = vi.fn(({ from, to }: Interval, rect: { top: number }) => {
      proposals.push(`${lightFormat(from, 'HH:mm')}-${lightFormat(to, 'HH:mm')}`);
      tops.push(Math.round(rect.top));
    });
    await show({ events, onFreeTimeClick });
    const { width } = document.querySelector('[data-day]')!.getBoundingClientRect();

    // The first tap lands between the events, where the gap limits the proposal. The other two
    // land at the right edge, in the strip that ignores events.
    tap('10:20', 100.5);
    tap('10:20', width - 4);
    tap('10:12', width - 4, 700);
    expect(proposals).toEqual(['10:10-10:25', '10:00-10:30', '10:00-10:30']);
    // The proposals start at 10:10 and 10:00, and 10 minutes are 17px.
    expect(tops[0]! - tops[1]!).toBe(17);
    // The third tap was made at another scroll position. The top is relative to the page, so it
    // must not change.
    expect(tops[2]).toBe(tops[1]);
  });

  it('on an event only calls onEventClick, and calls nothing while the event is being saved', async () => {
    const onFreeTimeClick = vi.fn();
    const onEventClick = vi.fn();
    const updateIntervals = [{ uid: 'below', calendarUid: 'work' }];
    await show({ events, onFreeTimeClick, onEventClick, updateIntervals });
    find('above').click();
    find('below').click();

    expect(onEventClick).toHaveBeenCalledOnce();
    const [cell, rect] = onEventClick.mock.calls[0]!;
    // The caller gets back the very object that it passed in, not a copy.
    expect(cell.data).toBe(events[0]);
    // The values of a DOMRect are getters on its prototype, which `toEqual` wouldn't compare.
    // `toJSON` makes them plain properties.
    expect(rect).toEqual(find('above').getBoundingClientRect().toJSON());
    expect(onFreeTimeClick).not.toHaveBeenCalled();
    expect([find('above'), find('below')].map((box) => box.dataset.processing)).toEqual(['false', 'true']);
  });
});

it('shows the parts of an event that fit into its block', async () => {
  // Browsers fire an error event if observed sizes change while they are being reported.
  const onError = vi.fn();
  window.addEventListener('error', onError);
  const long = 'Очень длинное название, которому не хватает места ни в одной строке, ни в двух, ни в трёх';
  // Three of these share the width from 13:00, so each has only a third of the room that `hour`
  // has for the same parts.
  const half = { call: 'https://calls.example.com' };
  await show({
    events: [
      testEvent('hour', '10:00-11:00', half),
      testEvent('full', '11:00-12:00', { title: long, call: 'x' }),
      testEvent('small', '12:00-12:30', { title: long }),
      testEvent('left', '13:00-14:00', half),
      testEvent('middle', '13:00-14:00', half),
      testEvent('right', '13:00-14:00', { ...half, status: AttendeeStatus.DECLINED }),
    ],
  });
  window.scrollTo(0, 1000);
  await frames();

  const visibleText = (uri: string) => {
    // With this option, parts under `visibility: hidden` are left out too, although they still
    // take up space.
    const parts = [...find(uri).querySelectorAll('span, svg')].filter((part) =>
      part.checkVisibility({ visibilityProperty: true }),
    );
    return parts.map((part) => (part instanceof SVGElement ? 'camera' : part.textContent)).filter(Boolean);
  };
  const lines = (uri: string) => {
    const title = find(uri).querySelector('[data-role="event-summary"]')!;
    // Height divided by line height gives the number of lines; a whole number also means that no
    // line is cut through.
    return title.clientHeight / Number.parseFloat(getComputedStyle(title).lineHeight);
  };
  expect(visibleText('hour')).toEqual(['10:00', '11:00', 'camera']);
  expect([lines('full'), lines('small'), lines('hour')]).toEqual([3, 2, 1]);
  // Three lines of title fill the hour, which leaves no room for the times or the call's icon.
  expect(visibleText('full')).toEqual([]);
  expect(visibleText('right')).toEqual(['14:00']);
  // The end time is shown in place of the start time.
  const box = find('right').getBoundingClientRect();
  const end = [...find('right').querySelectorAll('span')].find((part) => part.textContent === '14:00')!;
  expect(end.getBoundingClientRect().left - box.left).toBeLessThan(16);
  window.removeEventListener('error', onError);
  expect(onError).not.toHaveBeenCalled();
});

it('shows the times of an event once no other events overlap it', async () => {
  // Each of ten equal events gets a tenth of the column, too narrow for a line with both times.
  const events = Array.from({ length: 10 }, (_, index) => testEvent(`${index}`, '10:00-12:00'));
  const screen = await show({ events });
  window.scrollTo(0, 1000);
  await frames();
  await expect.element(screen.getByText('10:00 - 12:00').first()).not.toBeInTheDocument();
  // The date stays the same, so the column keeps its cells mounted. The remaining block has to
  // notice by itself that it has become wider.
  await screen.rerender(
    <GridDay
      events={events.slice(0, 1)}
      fullDayEvents={[]}
      day={at('0:00')}
      currentTime={at('9:00')}
      isTouch
    />,
  );
  await expect.element(screen.getByText('10:00 - 12:00')).toBeVisible();
});

it.each([1, 2])(
  'shows the title of an event that ends 15 minutes after midnight, with text %i times as large',
  async (size) => {
    setTheme(size);
    // The event starts the evening before, so just its last 15 minutes fall on this day: the
    // shortest length that the layout uses by default.
    await show({ events: [testEvent('night', '0:00-0:15', { from: new Date(2026, 4, 6, 20) })] });
    await frames();
    const [block, title] = [find('night'), find('night').firstElementChild!].map((box) =>
      box.getBoundingClientRect(),
    );
    expect(title!.height).toBe(24 * size);
    // With 0 digits, `toBeCloseTo` accepts a difference of less than half a pixel.
    expect((title!.top + title!.bottom) / 2).toBeCloseTo((block!.top + block!.bottom) / 2, 0);
  },
);

it("doesn't clip large text in the current time label or in the all-day events", async () => {
  setTheme(2);
  const fullDayEvents = ['a', 'b', 'c'].map((uid) => testEvent(uid, '0:00-24:00', { fullDay: true }));
  await show({ fullDayEvents, currentTimeTestId: 'mark', fullDayListTestId: 'list' });
  const mark = document.querySelector('[data-test-id="mark"]')!;
  for (const box of [mark, find('a'), find('b')]) {
    expect(box.scrollWidth).toBeLessThanOrEqual(box.clientWidth);
    expect(box.scrollHeight).toBeLessThanOrEqual(box.clientHeight);
  }
  // Larger text has to push the next event down instead of running into it, with the gap still
  // 1px.
  expect(find('b').getBoundingClientRect().top).toBe(find('a').getBoundingClientRect().bottom + 1);
});

it('opens events with the keyboard', async () => {
  const onEventClick = vi.fn();
  const onFullDayEventClick = vi.fn();
  const screen = await show({
    events: [testEvent('Обед', '13:00-14:00')],
    fullDayEvents: [testEvent('Отпуск', '0:00-24:00', { fullDay: true })],
    onEventClick,
    onFullDayEventClick,
  });
  // The all-day strip precedes the grid in the document, so the first Tab reaches the all-day
  // event and the second one the timed event. Both Enter and Space have to open an event.
  await userEvent.keyboard('{Tab}{Enter}');
  expect(onFullDayEventClick).toHaveBeenCalledOnce();
  await userEvent.keyboard('{Tab}');
  await expect.element(screen.getByRole('button', { name: 'Обед, 13:00 – 14:00' })).toHaveFocus();
  await userEvent.keyboard(' ');
  expect(onEventClick).toHaveBeenCalledOnce();
});

describe('the current time', () => {
  const getTop = (element: Element) => element.getBoundingClientRect().top;

  it('is aligned with its hour, in the labels and in the column', async () => {
    const currentTimeRef = { current: null as HTMLDivElement | null };
    await show({ currentTime: at('9:00'), currentTimeRef, currentTimeTestId: 'mark' });
    const line = currentTimeRef.current!.getBoundingClientRect();
    const mark = document.querySelector('[data-test-id="mark"]')!.getBoundingClientRect();
    // The row of hour 8 covers 8:00 to 9:00, so its bottom edge is at 9:00.
    const hourLine = document.querySelector('[data-hour="8"]')!.getBoundingClientRect().bottom;
    expect(line.top + line.height / 2).toBeCloseTo(hourLine, 0);
    expect(mark.top + mark.height / 2).toBeCloseTo(hourLine, 0);
  });

  it('is not shown on another day', async () => {
    // The hour is the same but the date differs, so a comparison of times of day alone would still
    // show the mark.
    await show({ currentTime: new Date(2026, 4, 8, 9), currentTimeTestId: 'mark' });
    await expect.element(page.getByText('09:00').last()).not.toBeVisible();
    expect(document.querySelector<HTMLElement>('[data-day]')!.dataset.today).toBe('false');
    expect(getTop(document.querySelector('[data-day]')!)).toBe(
      getTop(document.querySelector('[data-hour]')!),
    );
  });
});

describe('the full-day strip', () => {
  const fullDay = { fullDay: true, to: at('24:00') };
  const fullDayEvents = ['a', 'b', 'c', 'd'].map((uid) => testEvent(uid, '0:00-24:00', fullDay));
  // Null means that no counter is rendered, as opposed to one that shows a number.
  const counter = () => document.querySelector('[data-test-id="counter"]')?.textContent ?? null;

  const scrollTo = async (top: number) => {
    window.scrollTo(0, top);
    // The browser reports a scroll in a later frame, not during the `scrollTo` call, so the count
    // can't be read at once.
    await new Promise((resolve) => setTimeout(resolve, 60));
    await frames();
  };

  it('counts the events that have scrolled under its head, and scrolls them back on a tap', async () => {
    await show({ fullDayEvents, fullDayCounterTestId: 'counter', fullDayFirstTestId: 'first' });
    expect(document.querySelector('[data-test-id="first"]')?.textContent).toBe('a');
    const counts = [];
    // `a` stays in the head, which leaves three events to hide. The count rises at 8, 33 and 58px,
    // one event per 25px; 7 and 57 are just before a step. At 400 it must still be 3.
    for (const top of [0, 7, 8, 33, 57, 58, 400]) {
      await scrollTo(top);
      counts.push(counter());
    }
    expect(counts).toEqual([null, null, '+1', '+2', '+2', '+3', '+3']);
    // The page has scrolled by 400px here, yet the first event hasn't left its place.
    expect(find('a').getBoundingClientRect().top).toBe(20);

    document.querySelector<HTMLElement>('[data-test-id="counter"]')!.click();
    await frames();
    expect([counter(), window.scrollY]).toEqual([null, 0]);
  });

  it('shows a new all-day event, while the column shows a new timed event', async () => {
    const events = [testEvent('x', '10:00-11:00')];
    const screen = await show({
      events,
      fullDayEvents,
      virtualEvent: testEvent('VIRTUAL', '0:00-24:00', fullDay),
    });
    // `data-day` marks the column, so an event without such an ancestor is in the strip.
    expect(find('VIRTUAL').closest('[data-day]')).toBeNull();
    await screen.rerender(
      <GridDay
        events={events}
        fullDayEvents={[]}
        day={at('0:00')}
        currentTime={at('9:00')}
        virtualEvent={testEvent('VIRTUAL', '10:00-11:00')}
      />,
    );
    expect(find('VIRTUAL').closest('[data-day]')).not.toBeNull();
    // It has the same times as `x`, so the two share the width and the new event takes the right
    // half.
    expect(find('VIRTUAL').parentElement!.style.left).toBe('50%');
  });
});
