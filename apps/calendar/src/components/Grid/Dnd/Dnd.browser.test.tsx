/*
 * Tests dragging and resizing of events in a real browser, with a single day column and the
 * contexts it needs. Input is sent through the DevTools protocol, so hit testing, `touch-action`
 * and click events behave as they do for a user. The tests measure a cell on the screen, move a
 * pointer from there, and then check the callbacks, the shared drag state or the DOM. Most checks
 * poll, because React renders after the input has been sent.
 */
import { useRef } from 'react';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { cdp, page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { at, testEvent } from '../../../testing/gridEvent';
import { setTheme } from '../../../testing/theme';
import { GridDayColumn } from '../GridDayColumn/GridDayColumn';
import type { GridEvent } from '../GridEvent';
import { GridEventBlock } from '../GridEventBlock/GridEventBlock';
import { defaultInset, getPartOfDay } from '../geometry/inset';
import { type PixelRect, toPixelRect } from '../geometry/pixelRect';
import { ResizeContext } from '../Resize/ResizeContext';
import { minCellHeightMinutes, useResizeTarget } from '../Resize/useResizeTarget';
import { DraggableAreaContext } from './DraggableAreaContext';
import { CLICK_DELAY } from './DragSource';
import { getGridWeekDndContext } from './GridWeekDndProvider';
import { GridWeekDndState } from './GridWeekDndState';

/**
 * Makes 15 minutes 25.5 px high and the whole day 2448 px, so that late events are outside the
 * viewport until the page scrolls.
 */
const PIXELS_IN_HOUR = 102;
/**
 * Has the same size as the viewport set below. Change both together, because this is the default
 * draggable area.
 */
const WINDOW: PixelRect = { top: 0, left: 0, right: 360, bottom: 700, width: 360, height: 700, x: 0, y: 0 };

beforeAll(async () => {
  await page.viewport(360, 700);
  setTheme();
});
// Pointer coordinates are relative to the viewport, so a scroll position left by the previous test
// would shift them.
beforeEach(() => window.scrollTo(0, 0));

interface GridProps {
  events: GridEvent[];
  area?: PixelRect | null;
  dndState?: GridWeekDndState;
  onResizeEnd?: (newEvent: GridEvent, event: GridEvent) => void;
  onClick?: () => void;
}

/** A day column with the contexts that drag and drop needs. */
function Grid({ events, area = WINDOW, dndState = new GridWeekDndState(), onResizeEnd, onClick }: GridProps) {
  const column = useRef<HTMLDivElement>(null);
  const target = useResizeTarget({
    onResizeEnd,
    dndSnapStepMinutes: 15,
    minCellHeightMinutes,
    // Only the weekday of the rendered day has an element. The other weekdays get an empty ref, as
    // there are no columns for them.
    getColumnRef: (weekday) => (weekday === at('0:00').getDay() ? column : { current: null }),
  });
  const resize = {
    onResizeStart: target.handleResizeStart,
    onResizeTopMove: target.handleResizeTopMove,
    onResizeBottomMove: target.handleResizeBottomMove,
    onResizeEnd: target.handleResizeEnd,
    isCellResizing: target.isCellResizing,
    isResizeCancelled: false,
  };
  const DndContext = getGridWeekDndContext();
  return (
    <DndContext value={dndState}>
      <ResizeContext value={resize}>
        <DraggableAreaContext value={area}>
          <div style={{ height: 24 * PIXELS_IN_HOUR }}>
            <GridDayColumn
              intervals={events}
              day={at('0:00')}
              currentTime={at('18:00')}
              cellMinHeightMinutes={15}
              freeClickIntervalLengthMinutes={30}
              forwardRef={column}
              cellHoverTestId="hover"
              cellView={(cell, marks) => <GridEventBlock cell={cell} onClick={onClick} isTouch {...marks} />}
              isDndEnabled
            />
          </div>
        </DraggableAreaContext>
      </ResizeContext>
    </DndContext>
  );
}

const event = (title: string, times: string, fields: Partial<GridEvent> = {}) =>
  testEvent(title, times, { isEditable: true, ...fields });
const findHover = () => document.querySelector('[data-test-id=hover]');
/**
 * While a cell is dragged, its preview comes first in the DOM and the cell itself last. The
 * positioned ancestor is returned, because it has the height of the cell.
 */
const findCell = (uri: string) => findCopies(uri).at(-1)!.closest<HTMLElement>('[style*=top]')!;
const findCopies = (uri: string) => [...document.querySelectorAll<HTMLElement>(`[data-uri="${uri}"]`)];

/**
 * Scrolls before the caller measures anything, so that the measured rectangles match the later
 * pointer coordinates.
 */
async function show(props: GridProps, scrollTop = 0) {
  const screen = await render(<Grid {...props} />);
  window.scrollTo(0, scrollTop);
  // Waits for the editable cells, whose code loads lazily.
  const isReady = () =>
    getComputedStyle(document.querySelector('[data-uri]')!.closest('[style*=top]')!).touchAction;
  await expect.poll(isReady).toBe('none');
  return screen;
}

type TouchType = 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel';

/** Sends a real touch event, which would scroll the page if the element didn't prevent it. */
const touch = (type: TouchType, x = 0, y = 0) =>
  cdp().send('Input.dispatchTouchEvent', {
    type,
    touchPoints: type === 'touchStart' || type === 'touchMove' ? [{ x, y }] : [],
  });

/**
 * The parts are fractions of the whole distance, not steps: a `dy` of 40 moves the pointer to 8,
 * 24 and 40 px from the start.
 */
async function drag(x: number, y: number, dy: number, end: TouchType = 'touchEnd') {
  await touch('touchStart', x, y);
  for (const part of [0.2, 0.6, 1]) await touch('touchMove', x, y + part * dy);
  await touch(end);
}

const mouse = (type: 'mousePressed' | 'mouseMoved' | 'mouseReleased', x: number, y: number) =>
  cdp().send('Input.dispatchMouseEvent', { type, x, y, button: 'left', buttons: 1, clickCount: 1 });

/**
 * Changes the date instead of subtracting 24 hours, so the time of day stays the same when the
 * clocks change. Day 0 rolls over to the previous month.
 */
const yesterday = (time: string) => new Date(at(time).setDate(at(time).getDate() - 1));
const tomorrow = (time: string) => new Date(at(time).setDate(at(time).getDate() + 1));

// One hour is 102 px. 40 px are about 24 minutes, so 3:00 becomes 3:24 and snaps to 3:30. 5 px are
// about 3 minutes: 2:06 is closer to the initial 2:03 than to 2:00 or 2:15. 300 px would move the
// start far past the end, so it stops at 2:40, 30 minutes before 3:10. 51 px are exactly 30
// minutes.
it.each<[string, GridEvent, 'top' | 'bottom', number, Date, Date]>([
  ['snaps to the nearest 15 minutes', event('a', '2:00-3:00'), 'bottom', 40, at('2:00'), at('3:30')],
  ['snaps back to its initial time', event('a', '2:03-3:00'), 'top', 5, at('2:03'), at('3:00')],
  ['stops 30 minutes before the other edge', event('a', '2:00-3:10'), 'top', 300, at('2:40'), at('3:10')],
  ['stops at the start of the day', event('a', '1:00-2:00'), 'top', -400, at('0:00'), at('2:00')],
  [
    "doesn't change a start on the previous day",
    event('a', '2:00-3:00', { from: yesterday('22:00') }),
    'bottom',
    51,
    yesterday('22:00'),
    at('3:30'),
  ],
  [
    "doesn't change an end on the next day",
    event('a', '20:00-21:00', { to: tomorrow('1:20') }),
    'top',
    51,
    at('20:30'),
    tomorrow('1:20'),
  ],
])('a resized edge %s', async (_name, initial, edge, dy, from, to) => {
  const onResizeEnd = vi.fn();
  // An event at 20:00 starts 2040 px down the column, far below the 700 px viewport, and has to be
  // scrolled into view to be touched.
  await show({ events: [initial], onResizeEnd }, initial.from >= at('12:00') ? 1800 : 0);
  const cell = findCell('a').getBoundingClientRect();
  // Presses 1 px inside the edge, where the resize handle is. Further inside, the same movement
  // would drag the cell.
  await drag(100, edge === 'top' ? cell.top + 1 : cell.bottom - 1, dy);
  await expect.poll(() => onResizeEnd).toHaveBeenCalledExactlyOnceWith({ ...initial, from, to }, initial);
});

// The limit is inclusive: exactly 30 minutes still gets handles, 25 minutes doesn't.
it.each([
  ['of 30 minutes', event('a', '2:00-2:30'), 'row-resize'],
  ['of 25 minutes', event('a', '2:00-2:25'), 'pointer'],
  ['that is not editable', event('a', '2:00-3:00', { isEditable: false }), 'pointer'],
])('an event %s has resize handles only if it can be resized', async (_name, initial, cursor) => {
  await show({ events: [initial] });
  const { top } = findCopies('a')[0]!.getBoundingClientRect();
  // Looks up the topmost element just below the upper edge, which is the handle if there is one
  // and the event's block otherwise.
  expect(getComputedStyle(document.elementFromPoint(100, top + 1)!).cursor).toBe(cursor);
});

it("dragging shows a larger preview at the pointer, and the release doesn't open the event", async () => {
  const onClick = vi.fn();
  const dndState = new GridWeekDndState();
  // Without an area nothing restricts the preview, so its position can be calculated from the
  // pointer's movement alone.
  await show({ events: [event('a', '3:00-4:00')], area: null, dndState, onClick });
  const cell = findCell('a').getBoundingClientRect();
  const [x, y] = [100, cell.top + 50];

  await mouse('mousePressed', x, y);
  // Moves about 14 px, more than the drag threshold, so the drag starts here. The next move brings
  // the total to 20 px right and 40 px down.
  await mouse('mouseMoved', x + 10, y + 10);
  await mouse('mouseMoved', x + 20, y + 40);
  await expect.poll(() => findCopies('a')).toHaveLength(2);
  const getPreview = () => toPixelRect(findCopies('a')[0]!.parentElement!);
  // A ratio of 1.1 adds 5% of the size on each side, so the preview starts that much further left
  // and higher than the moved cell.
  await expect.poll(getPreview).toMatchObject({
    left: cell.left + 20 - Math.ceil(cell.width * 0.05),
    top: cell.top + 40 - Math.ceil(cell.height * 0.05),
  });
  expect(getPreview().height).toBeCloseTo(cell.height * 1.1, 1);
  // The shared state holds the position of the cell at its normal size, not that of the larger
  // preview.
  expect(dndState.draggableRect$.value).toMatchObject({ left: cell.left + 20, top: cell.top + 40 });

  // Sets the drop target by hand, because nothing in this grid calculates one. The column's day is
  // 0:00 and the target's 9:00, yet they match, since only the date is compared. 240 minutes put
  // the highlight at 4:00.
  dndState.dropMove$.value = { day: at('9:00'), hoveredInset: { ...defaultInset, top: getPartOfDay(240) } };
  await expect.poll(findHover).not.toBe(null);

  await mouse('mouseReleased', x + 20, y + 40);
  await expect.poll(() => findCopies('a')).toHaveLength(1);
  expect(findHover()).toBe(null);
  expect(dndState).toMatchObject({ isDragging$: { value: false }, initialDraggableCell: null });
  expect(onClick).not.toHaveBeenCalled();

  // After a release, clicks may be ignored for this long. Without the wait, the next click could
  // be swallowed too.
  await new Promise((resolve) => setTimeout(resolve, CLICK_DELAY));
  // A press without movement stays below the drag threshold, so it counts as a click.
  await mouse('mousePressed', x, y);
  await mouse('mouseReleased', x, y);
  expect(onClick).toHaveBeenCalledOnce();
});

it('removing an event while it is dragged resets the drag state', async () => {
  const dndState = new GridWeekDndState();
  const screen = await show({ events: [event('a', '3:00-4:00')], dndState });
  await touch('touchStart', 100, findCell('a').getBoundingClientRect().top + 50);
  // Goes well beyond the drag threshold, so that the drag is running when the event is removed.
  await touch('touchMove', 100, 450);
  await expect.poll(() => dndState.isDragging$.value).toBe(true);
  await screen.rerender(<Grid events={[]} dndState={dndState} />);
  await expect.poll(() => dndState.isDragging$.value).toBe(false);
  expect(dndState.draggableRect$.value).toBe(null);
  // Lifts the finger, so that the next test doesn't start with a touch still active.
  await touch('touchEnd');
});

it('an interrupted resize changes nothing', async () => {
  const onResizeEnd = vi.fn();
  const initial = event('a', '2:00-3:00');
  await show({ events: [initial], onResizeEnd });
  const cell = findCell('a');
  const { bottom, height } = cell.getBoundingClientRect();
  await drag(100, bottom - 1, 60, 'touchCancel');
  // A cancelled resize is still reported once, but with the unchanged event as both arguments.
  await expect.poll(() => onResizeEnd).toHaveBeenCalledExactlyOnceWith(initial, initial);
  expect(cell.getBoundingClientRect().height).toBe(height);
});
