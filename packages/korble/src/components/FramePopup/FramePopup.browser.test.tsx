/*
 * Drives `FramePopup` with message events and checks two results: which handlers ran, in order,
 * and the size of the iframe. Most cases dispatch synthetic events on the window, which lets them
 * choose the origin freely. One case loads a page from a blob URL that really calls `postMessage`.
 * The handlers share one log, emptied before each case.
 */
import { flushSync } from 'react-dom';
import { beforeEach, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import FramePopup, { type FramePopupProps, MessageTypes } from './FramePopup';
import { getOrigin } from './frameMessages';

const { SET_HEIGHT, SET_WIDTH, SET_SIZE, CLOSE } = MessageTypes;
const FRAME_ORIGIN = 'https://frame.test:8443';

const calls: unknown[] = [];
const handlers = {
  onSizeChange: (size: object) => calls.push(size),
  onHide: () => calls.push('hide'),
  onMessage: () => calls.push('message'),
};

beforeEach(() => {
  // Emptied in place, because the handlers keep pushing to this same array.
  calls.length = 0;
});

const draw = (props: Partial<FramePopupProps> = {}) =>
  render(
    <FramePopup
      show
      src={`${FRAME_ORIGIN}/page`}
      initialWidth={200}
      initialHeight={100}
      {...handlers}
      {...props}
    />,
  );

/**
 * `flushSync` makes React apply the state updates before `post` returns, so `getSize` can measure
 * straight away.
 */
const post = (data: unknown, origin = FRAME_ORIGIN) =>
  flushSync(() => window.dispatchEvent(new MessageEvent('message', { data, origin })));

function getSize() {
  const { width, height } = document.querySelector('iframe')!.getBoundingClientRect();
  return [width, height];
}

// Zero is treated differently by type: SET_HEIGHT with 0 is reported and applied, while SET_SIZE
// skips a zero height and reports only the width. A missing height is reported as undefined but
// leaves the size at 100. `onMessage` comes last in each row.
it.each<[object, unknown[], number[]]>([
  [{ type: SET_HEIGHT, height: 300 }, [{ height: 300 }, 'message'], [200, 300]],
  [{ type: SET_HEIGHT, height: 0 }, [{ height: 0 }, 'message'], [200, 0]],
  [{ type: SET_HEIGHT }, [{ height: undefined }, 'message'], [200, 100]],
  [{ type: SET_WIDTH, width: '250px' }, [{ width: '250px' }, 'message'], [250, 100]],
  [{ type: SET_SIZE, width: 250, height: 300 }, [{ height: 300 }, { width: 250 }, 'message'], [250, 300]],
  [{ type: SET_SIZE, width: 250, height: 0 }, [{ width: 250 }, 'message'], [250, 100]],
  [{ type: CLOSE }, ['hide', 'message'], [200, 100]],
  [{ type: 'OTHER', height: 300 }, ['message'], [200, 100]],
])('handles a message from the framed page: %j', async (message, expectedCalls, size) => {
  await draw();
  post(JSON.stringify(message));
  expect(calls).toEqual(expectedCalls);
  expect(getSize()).toEqual(size);
});

it('ignores messages from other origins and data that is not JSON text', async () => {
  await draw();
  const close = JSON.stringify({ type: CLOSE });
  // Same host, but the default port instead of 8443, so the origin differs.
  post(close, 'https://frame.test');
  post(close, 'https://other.test:8443');
  post({ type: CLOSE });
  post('CLOSE');
  post('');
  expect(calls).toEqual([]);
  // Valid JSON without a `type` asks for nothing, yet still reaches `onMessage`, once for each of
  // the four texts.
  for (const data of ['null', '1', '"CLOSE"', '{}']) post(data);
  expect(calls).toEqual(Array(4).fill('message'));
});

it('keeps the size given in its props', async () => {
  await draw({ height: 150 });
  post(JSON.stringify({ type: SET_HEIGHT, height: 300 }));
  expect(calls).toEqual([{ height: 300 }, 'message']);
  expect(getSize()).toEqual([200, 150]);
});

it('handles a message posted by a real page', async () => {
  const script = `parent.postMessage('{"type":"SET_SIZE","width":320,"height":240}', '*')`;
  const src = URL.createObjectURL(new Blob([`<script>${script}</script>`], { type: 'text/html' }));
  await draw({ src });
  // A real `postMessage` is delivered asynchronously, so the size has to be polled.
  await vi.waitFor(() => expect(getSize()).toEqual([320, 240]));
});

it.each([
  ['/page', window.location.origin],
  ['//frame.test/page', window.location.origin],
  ['https://frame.test:443/page', 'https://frame.test'],
])('getOrigin returns the origin of %s, or of this page if there is no colon', (address, origin) => {
  expect(getOrigin(address)).toBe(origin);
});
