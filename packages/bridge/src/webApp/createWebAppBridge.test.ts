/*
 * Drives the bridge with fake pages, one kind for each way to reach a host: the parent window, an
 * Android interface object and iOS message handlers. A test builds a page, creates a bridge on it
 * and compares what arrives at the mocked functions. Responses are played back through the
 * listener that the bridge registered on the page. The last test wraps such a bridge in
 * middlewares and records the order in which they run.
 */
import { describe, expect, it, vi } from 'vitest';
import { applyMiddleware } from './applyMiddleware';
import { createWebAppBridge } from './createWebAppBridge';
import type { SendFunction, WebAppPage } from './types';

/**
 * `parts` is spread last, so it can replace any default. Without it, the page has no native host
 * and the bridge talks to `parent`. Only the latest listener per event type is kept, which is
 * enough because the bridge registers a single one.
 */
const makePage = (parts: Partial<WebAppPage> = {}) => {
  const listeners: Record<string, (event: Event) => void> = {};
  const page: WebAppPage = {
    parent: { postMessage: vi.fn() },
    location: { search: '' },
    addEventListener: (type, listener) => {
      listeners[type] = listener;
    },
    ...parts,
  };
  const dispatch = (type: string, event: object) => listeners[type]?.(event as Event);
  return { page, dispatch };
};

describe('in a frame', () => {
  it('posts requests to the parent window and only accepts responses from it', async () => {
    const { page, dispatch } = makePage();
    const bridge = createWebAppBridge('2.2.7', page);
    const fromParent = (data: unknown) => dispatch('message', { source: page.parent, data });
    // Has to arrive before the first request, because the bridge puts the frame id it knows at
    // that moment into each message.
    fromParent({ type: 'OrvelWebAppSettings', frameId: 'frame-1' });

    const first = bridge.send('OrvelWebAppShare', { text: 'hi' });
    const second = bridge.sendPromise('OrvelWebAppInit');
    expect(page.parent.postMessage).toHaveBeenNthCalledWith(
      1,
      {
        handler: 'OrvelWebAppShare',
        params: { text: 'hi', request_id: 1 },
        type: 'orvel-connect',
        webFrameId: 'frame-1',
        connectVersion: '2.2.7',
      },
      '*',
    );

    // The first message has a matching id but another source, so it must not settle the request.
    // The second one resolves request 1, and the third finds nothing pending under that id any
    // more. The last one rejects request 2 because it has an `error_type`.
    dispatch('message', { source: {}, data: { type: 'x', data: { request_id: 1, shared: false } } });
    fromParent({ type: 'x', data: { request_id: 1, shared: true } });
    fromParent({ type: 'x', data: { request_id: 1, shared: false } });
    fromParent({ type: 'x', data: { request_id: 2, error_type: 'client_error' } });
    await expect(first).resolves.toEqual({ shared: true });
    await expect(second).rejects.toEqual({ error_type: 'client_error' });
  });

  // The parameter has to match as a whole, at any position in the query: `mobile_web2` is not a
  // phone page.
  it.each([
    ['', true],
    ['?orvel_platform=mobile_web', false],
    ['?a=1&orvel_platform=mobile_web&b=2', false],
    ['?orvel_platform=mobile_web2', true],
  ])('offers desktop methods unless the parent is a phone page: "%s"', (search, isOffered) => {
    const bridge = createWebAppBridge('2.2.7', makePage({ location: { search } }).page);
    expect(bridge.supports('OrvelWebAppResizeWindow')).toBe(isOffered);
    expect(bridge.supports('OrvelWebAppShare')).toBe(true);
    expect(bridge.isWebView()).toBe(false);
  });
});

it('in an Android app calls the interface object and receives responses as page events', async () => {
  const share = vi.fn();
  const { page, dispatch } = makePage({ AndroidBridge: { OrvelWebAppShare: share } });
  const bridge = createWebAppBridge('2.2.7', page);
  const response = bridge.send('OrvelWebAppShare', { request_id: 'own' });
  // The interface object has no such function, so nothing is sent, not even to the parent window,
  // and the promise stays pending.
  bridge.send('OrvelWebAppMissing').catch(() => {});
  expect(share.mock.calls).toEqual([['{"request_id":"own"}']]);
  expect(page.parent.postMessage).not.toHaveBeenCalled();

  dispatch('OrvelWebAppEvent', {
    detail: { type: 'OrvelWebAppShareResult', data: { request_id: 'own', a: 1 } },
  });
  await expect(response).resolves.toEqual({ a: 1 });
  expect([bridge.supports('OrvelWebAppShare'), bridge.supports('OrvelWebAppInit')]).toEqual([true, false]);
});

it('in an iOS app posts to the message handlers', () => {
  const postMessage = vi.fn();
  // `OrvelWebAppClose` is also the handler by which the bridge recognises iOS. `Broken` has no
  // `postMessage`, so it counts as unsupported.
  const messageHandlers = { OrvelWebAppClose: { postMessage }, Broken: {} };
  const bridge = createWebAppBridge('2.2.7', makePage({ webkit: { messageHandlers } }).page);
  bridge.send('OrvelWebAppClose', { status: 'ok' });
  expect(postMessage.mock.calls).toEqual([[{ status: 'ok', request_id: 1 }]]);
  expect([bridge.supports('OrvelWebAppClose'), bridge.supports('Broken')]).toEqual([true, false]);
});

it('applyMiddleware wraps the send of a bridge, the first middleware outermost', async () => {
  const calls: string[] = [];
  const bridge = createWebAppBridge('2.2.7', makePage().page);
  const trace = (name: string) => () => (next: SendFunction) => (method: string) => {
    calls.push(`${name} ${method}`);
    return next(method);
  };
  const wrapped = applyMiddleware(trace('outer'), null, trace('inner'))(bridge);
  wrapped.send('OrvelWebAppInit');
  // Adds nothing to `calls`, because the wrapper replaces only `send` and copies `sendPromise`
  // unchanged.
  wrapped.sendPromise('OrvelWebAppShare');
  expect(calls).toEqual(['outer OrvelWebAppInit', 'inner OrvelWebAppInit']);
  expect(applyMiddleware(undefined)(bridge)).toBe(bridge);
});
