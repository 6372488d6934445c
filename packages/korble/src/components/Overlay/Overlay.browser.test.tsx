/*
 * Checks where an overlay ends up and how large it gets, which needs a browser's real layout.
 * `Beside` puts an underlay at given window coordinates and hands it to the overlay, and `getRect`
 * reads the resulting rectangles. The expected numbers follow from a few distances: 8px between
 * overlay and underlay, 12px with an arrow, and 8px kept free at the window's edges.
 */
import { type ReactNode, useState } from 'react';
import { afterEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Overlay, { type OverlayProps } from './Overlay';

interface BesideProps extends OverlayProps {
  /** Left, top, width and height of the underlay. */
  underlay: [number, number, number, number];
  content?: ReactNode;
}

const Box = ({ width = 240, height = 60 }) => <div style={{ width, height }} data-test-id="content" />;

/**
 * The underlay is held in state, not in a ref: the overlay can't be positioned without it, and
 * setting the state renders it again. The overlay's `left` and `top` count from this fixed wrapper
 * unless a `container` is given.
 */
function Beside({ underlay: [left, top, width, height], ...props }: BesideProps) {
  const [underlay, setUnderlay] = useState<Element | null>(null);
  return (
    <div style={{ position: 'fixed', left, top }}>
      <div ref={setUnderlay} style={{ width, height }} />
      <Overlay underlayElement={underlay} {...props} />
    </div>
  );
}

/**
 * The prefix 'overlay' matches the arrow too, but the overlay's root comes first in the document.
 * `Object.values` below relies on the order of these keys.
 */
const getRect = (testId: string) => {
  const { left, top, width, height } = document
    .querySelector(`[data-test-id^="${testId}"]`)!
    .getBoundingClientRect();
  return { left, top, width, height };
};

// Undoes the wider window of the first test for the tests that set no size.
afterEach(() => page.viewport(1024, 700));

it('switches to its reserve placement at the edge of the window, and back when there is room', async () => {
  await page.viewport(1024, 700);
  await render(
    <Beside underlay={[800, 100, 150, 40]} arrow placement="right" reservePlacement="bottom">
      <Box />
    </Beside>,
  );
  // On the right it would end at 950 + 12 + 240 = 1202, beyond 1024. Below, it is centred: 875 -
  // 120 = 755.
  expect(getRect('overlay')).toEqual({ left: 755, top: 152, width: 240, height: 60 });
  expect(getRect('overlay-arrow')).toEqual({ left: 869, top: 144, width: 12, height: 8 });

  await page.viewport(1400, 700);
  // The resize event only triggers a render, so the new position has to be awaited.
  await expect.poll(() => getRect('overlay').left).toBe(962);
  expect(getRect('overlay-arrow')).toEqual({ left: 954, top: 114, width: 8, height: 12 });
});

it('limits a list to the space below its field and lets it scroll', async () => {
  await page.viewport(1024, 700);
  await render(
    <Beside underlay={[100, 600, 200, 40]} autoOverflow mode="dropdown" placement="bottomLeft">
      <Box height={300} />
    </Beside>,
  );
  // From 640 + 8 = 648 to 8px above the window's edge at 700 leaves 44px.
  expect(getRect('overlay')).toMatchObject({ left: 100, top: 648, height: 44 });
  // The parent of the content is the element whose `max-height` the overlay sets.
  const list = document.querySelector('[data-test-id="content"]')!.parentElement!;
  list.scrollTop = 1000;
  // The browser stops at the content's height minus the visible height: 300 - 44.
  expect(list.scrollTop).toBe(256);
});

it('moves above the underlay if a list has too little room below, and shows it whole', async () => {
  await page.viewport(1024, 700);
  const list = (
    <Beside
      underlay={[100, 500, 200, 40]}
      autoOverflow
      minHeight={200}
      placement="bottom"
      reservePlacement="top"
    >
      <Box height={300} />
    </Beside>
  );
  await render(list);
  // Below, only 692 - 548 = 144px are free, less than `minHeight`. Above, the list starts at 500 -
  // 8 - 300 = 192.
  expect(getRect('overlay')).toMatchObject({ top: 192, height: 300 });
});

it('sets no height while the underlay is below the window', async () => {
  await render(
    <Beside underlay={[100, 800, 200, 40]} autoOverflow placement="bottomLeft">
      <Box />
    </Beside>,
  );
  // The room would be negative, 692 - 848, so the limit is dropped and the box keeps its height.
  expect(getRect('overlay').height).toBe(60);
});

// Four words take 200px in one line. At 900 only 1016 - 900 = 116px are left, so two fit on a line
// and the height doubles to 40. A centred overlay is limited on both sides alike: at 30 its centre
// is 80, which gives 2 * (80 - 8) = 144.
it.each<[number, OverlayProps['placement'], number[]]>([
  [400, 'right', [508, 310, 200, 20]],
  [400, 'left', [192, 310, 200, 20]],
  [900, 'topLeft', [900, 252, 116, 40]],
  [20, 'topRight', [8, 252, 112, 40]],
  [30, 'bottom', [8, 348, 144, 40]],
])('is as wide as its text, which wraps where the window ends: at %i, %s', async (x, placement, expected) => {
  await page.viewport(1024, 700);
  // Blocks of a fixed size make the wrapping independent of fonts.
  const word = <span style={{ display: 'inline-block', width: 50, height: 20, verticalAlign: 'top' }} />;
  await render(
    <Beside underlay={[x, 300, 100, 40]} placement={placement}>
      <div style={{ lineHeight: '20px' }}>
        {word}
        {word}
        {word}
        {word}
      </div>
    </Beside>,
  );
  expect(Object.values(getRect('overlay'))).toEqual(expected);
});

it('measures its full size during the animation, which then continues', async () => {
  await render(
    <Beside underlay={[800, 100, 150, 40]} animated placement="right" reservePlacement="bottom">
      <Box />
    </Beside>,
  );
  const overlay = document.querySelector<HTMLElement>('[data-test-id="overlay"]')!;
  // Relative to the wrapper: 755 - 800. Measured at the animation's start, at scale 0, the overlay
  // would have no width to centre.
  expect(overlay.style.left).toBe('-45px');
  const [animation] = overlay.getAnimations() as CSSAnimation[];
  expect(animation).toMatchObject({ animationName: 'overlayScaling-bottom', playState: 'running' });
  // Keeps the animation from ending before the checks below on a busy machine.
  animation!.playbackRate = 0.01;

  // Makes the overlay measure again, for which it briefly sets the animation's duration to 0.
  window.dispatchEvent(new Event('resize'));
  await new Promise(requestAnimationFrame);
  // A restarted animation would be another object.
  expect(overlay.getAnimations()[0]).toBe(animation);
  animation!.finish();
  expect(getRect('overlay').width).toBe(240);
});

// With `topLeft` the overlay starts 12px left of the underlay, so the triangle begins at the
// underlay's edge, 400. Corner arrows end flush with the overlay instead: for `topRightCorner`,
// 354 + 240 = 554 + 40.
it.each<[OverlayProps, { overlay: number[]; arrow: number[] }]>([
  [{ placement: 'topLeft' }, { overlay: [388, 228], arrow: [400, 288, 12, 8] }],
  [{ placement: 'topRight' }, { overlay: [372, 228], arrow: [588, 288, 12, 8] }],
  [{ placement: 'top' }, { overlay: [380, 228], arrow: [494, 288, 12, 8] }],
  [{ placement: 'left' }, { overlay: [148, 290], arrow: [388, 314, 8, 12] }],
  [{ placement: 'rightTop' }, { overlay: [612, 288], arrow: [604, 300, 8, 12] }],
  [
    { placement: 'topLeft', arrowMode: 'soft' },
    { overlay: [348, 228], arrow: [368, 288, 80, 10] },
  ],
  [
    { placement: 'bottom', arrowMode: 'soft' },
    { overlay: [380, 352], arrow: [460, 342, 80, 10] },
  ],
  [
    { placement: 'left', arrowMode: 'soft' },
    { overlay: [148, 290], arrow: [388, 280, 10, 80] },
  ],
  [
    { placement: 'right', arrowMode: 'soft' },
    { overlay: [612, 290], arrow: [602, 280, 10, 80] },
  ],
  [
    { placement: 'topLeftCorner', arrowMode: 'soft' },
    { overlay: [406, 228], arrow: [406, 288, 40, 10] },
  ],
  [
    { placement: 'topRightCorner', arrowMode: 'soft' },
    { overlay: [354, 228], arrow: [554, 288, 40, 10] },
  ],
  [
    { placement: 'bottomLeftCorner', arrowMode: 'soft' },
    { overlay: [406, 352], arrow: [406, 342, 40, 10] },
  ],
  [
    { placement: 'bottomRightCorner', arrowMode: 'soft' },
    { overlay: [354, 352], arrow: [554, 342, 40, 10] },
  ],
  [
    { placement: 'leftTopCorner', arrowMode: 'soft' },
    { overlay: [148, 306], arrow: [388, 306, 10, 40] },
  ],
  [
    { placement: 'rightTopCorner', arrowMode: 'soft' },
    { overlay: [612, 306], arrow: [602, 306, 10, 40] },
  ],
])('joins overlay and underlay with an arrow: %o', async (props, expected) => {
  await render(
    <Beside underlay={[400, 300, 200, 40]} arrow {...props}>
      <Box />
    </Beside>,
  );
  const arrow = document.querySelector('[data-test-id^="overlay-arrow"]')!;
  // Soft and corner arrows are pictures in an element of size 0, so the `svg` is measured. A
  // triangle consists of the element's own borders.
  const { left, top, width, height } = (arrow.querySelector('svg') ?? arrow).getBoundingClientRect();
  const overlay = getRect('overlay');
  expect({ overlay: [overlay.left, overlay.top], arrow: [left, top, width, height] }).toEqual(expected);
});

function Growing({ updateSize }: { updateSize: () => void }) {
  const [height, setHeight] = useState(60);
  // React batches both updates into one render, so the overlay already measures the new height.
  const grow = () => {
    setHeight(100);
    updateSize();
  };
  return (
    <button type="button" style={{ display: 'block', height, padding: 0, border: 0 }} onClick={grow}>
      grow
    </button>
  );
}

it('is repositioned by `updateSize`, by a new `placement` and, with `alwaysAdjust`, by every render', async () => {
  const draw = (props: Partial<BesideProps>) => (
    <Beside underlay={[400, 300, 200, 40]} {...props}>
      {(updateSize) => <Growing updateSize={updateSize} />}
    </Beside>
  );
  const { rerender } = await render(draw({ placement: 'top' }));
  expect(getRect('overlay').top).toBe(232);
  await page.getByText('grow').click();
  await expect.poll(() => getRect('overlay').top).toBe(192);

  await rerender(draw({ placement: 'bottom' }));
  expect(getRect('overlay').top).toBe(348);

  const moved: Partial<BesideProps> = { placement: 'customXY', customXY: { x: 10 }, alwaysAdjust: true };
  await rerender(draw(moved));
  // Only `customXY` differs from the previous render, so it is `alwaysAdjust` that moves the
  // overlay to 400 + 50.
  await rerender(draw({ ...moved, customXY: { x: 50 } }));
  expect(getRect('overlay').left).toBe(450);
});

it('is placed next to its underlay even if it is rendered into another element', async () => {
  await render(
    <Beside underlay={[400, 300, 200, 40]} container={document.body} placement="bottomLeft">
      <Box />
    </Beside>,
  );
  expect(document.querySelector('[data-test-id="overlay"]')!.parentElement).toBe(document.body);
  // The offsets now count from another origin than the wrapper, yet the place in the window has to
  // be the same.
  expect(getRect('overlay')).toMatchObject({ left: 400, top: 348 });
});
