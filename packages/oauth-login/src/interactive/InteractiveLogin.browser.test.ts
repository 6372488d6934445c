/*
 * Runs visible logins in a browser page with a simulated server: `receive` plays the messages of
 * its pages, `mockUserResponse` answers the user request, and a fake window replaces the popup.
 * The cids passed to `receive` are those that a new library hands out, starting at 1, so they
 * depend on the order in which ports are opened. Results that wait for polling, promises or the
 * user request are checked with `vi.waitFor`; the others must be there as soon as the message has
 * been handled. The last tests only check placement arithmetic.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { clearPage, mockUserResponse, receive, startLibrary, watchFrames } from '../testPage';
import type { CapturedFrame } from '../types';
import { InteractiveLogin } from './InteractiveLogin';
import { frameLimits, popupFeatures } from './placement';

const anonymous = { status: 'unknown', user: null, access_token: null };

/**
 * `LoginPopup` takes this object for an open window because `top` is truthy and `closed` is false.
 * Setting `closed` to true ends the login at the next poll.
 */
const openPopup = () => {
  const popup = { top: {}, closed: false, postMessage: vi.fn(), close: vi.fn() };
  vi.spyOn(window, 'open').mockReturnValue(popup as unknown as Window);
  return popup;
};

const container = () => document.querySelector<HTMLElement>('iframe')?.parentElement;

// Unless a test mocks another response, the user request yields no user, so logins end in the
// `anonymous` state.
beforeEach(() => {
  mockUserResponse({ error: 'no token' });
});
afterEach(clearPage);

describe('popup login', () => {
  it('calls all callbacks when the window closes', async () => {
    const popup = openPopup();
    const onclose = vi.fn();
    const library = startLibrary({ onclose });
    const login = new InteractiveLogin(library);
    const callbacks = [vi.fn(), vi.fn()];
    // The second call finds a login in progress and only adds its callback, so one window serves
    // both.
    for (const callback of callbacks) login.login(callback);
    expect(window.open).toHaveBeenCalledTimes(1);

    mockUserResponse({ email: 'me@example.org' });
    receive(1, 'auth', { status: 'connected', access_token: 'secret' });
    popup.closed = true;
    const state = { status: 'connected', user: { email: 'me@example.org' }, access_token: 'secret' };
    for (const callback of callbacks) await vi.waitFor(() => expect(callback.mock.calls).toEqual([[state]]));
    expect(onclose.mock.calls).toEqual([[{ mode: 'default' }]]);

    // The user is known by now, so the callback is called at once and no window is opened.
    login.login(callbacks[0]);
    expect(callbacks[0]).toHaveBeenCalledTimes(2);
    expect(window.open).toHaveBeenCalledTimes(1);
  });

  it('ends if no window could be opened, and a callback can start the next login', async () => {
    vi.spyOn(window, 'open').mockReturnValue(null);
    const login = new InteractiveLogin(startLibrary());
    const second = vi.fn();
    // The nested login can start only because the attempt and the list of callbacks are cleared
    // before the callbacks are called.
    login.login(() => login.login(second));
    await vi.waitFor(() => expect(second.mock.calls).toEqual([[anonymous]]));
  });
});

describe('login frame', () => {
  it('is shown when it is ready and has a size', async () => {
    watchFrames();
    const onshow = vi.fn();
    const login = new InteractiveLogin(startLibrary({ onshow }));
    login.login(undefined, { mode: 'embedded' });
    // `ready` alone doesn't show the frame, because `show` waits for a size. The height 40 is
    // ignored, as content must be higher than 100 pixels, and 300 is accepted.
    receive(1, 'ready', { hidden: false });
    expect(container()?.style.visibility).toBe('hidden');
    receive(1, 'repaint', { rect: { height: 40 } });
    receive(1, 'repaint', { rect: { height: 300 } });
    await vi.waitFor(() => expect(onshow.mock.calls).toEqual([[{ mode: 'embedded' }]]));
    expect(container()?.style).toMatchObject({ visibility: 'visible', height: '300px' });
  });

  it('ends the login if the page has captured the frame and closes it', async () => {
    watchFrames();
    let frame: CapturedFrame | undefined;
    const library = startLibrary({
      onready: ({ onetap }) => {
        frame = onetap?.capture();
      },
    });
    const login = new InteractiveLogin(library);
    const callback = vi.fn();
    login.login(callback, { mode: 'onetap' });
    receive(1, 'ready', {});
    // The first `close` simulates `cancel`, which ends the login without a user request, so the
    // callback has already been called afterwards. The second one only adds the log entry checked
    // below.
    frame?.close();
    frame?.close();
    expect(callback.mock.calls).toEqual([[anonymous]]);
    expect(document.body.childElementCount).toBe(0);
    expect(localStorage.getItem('__tovin_oauth2__.close_state')).toBe('true');
    expect(library.getRuntimeLog().at(-1)).toEqual(['info', ["OneTap is already closed (it's zombie)"]]);
  });

  it.each([
    ['embedded', 'unavailable', { mode: 'embedded' }],
    ['onetap', 'unavailable', { mode: 'onetap' }],
    ['embedded', 'ready', { hidden: true }],
    ['embedded', 'cancel', {}],
  ])('does not block a popup login: %s %s', async (mode, type, detail) => {
    watchFrames();
    const popup = openPopup();
    const login = new InteractiveLogin(startLibrary());
    const callback = vi.fn();
    login.login(callback, { mode });
    receive(1, type, detail);
    // A finished or hidden login lets this one open a popup. The callback is still called just
    // once, either before this call or when the popup closes.
    login.login();
    expect(window.open).toHaveBeenCalledTimes(1);
    expect(document.body.childElementCount).toBe(0);
    popup.closed = true;
    await vi.waitFor(() => expect(callback).toHaveBeenCalledTimes(1));
  });

  it('is replaced by a popup once one-tap is unavailable', () => {
    watchFrames();
    openPopup();
    const login = new InteractiveLogin(startLibrary());
    login.login(undefined, { mode: 'onetap' });
    receive(1, 'unavailable', { mode: 'onetap' });
    login.login(undefined, { mode: 'onetap' });
    expect(window.open).toHaveBeenCalledTimes(1);
  });

  it('can open a popup with a login name', () => {
    watchFrames();
    openPopup();
    const login = new InteractiveLogin(startLibrary());
    login.login(undefined, { mode: 'onetap' });
    receive(1, 'open:login', { email: 'me@example.org' });
    const address = new URL(String(vi.mocked(window.open).mock.calls[0]?.[0]));
    expect(address.searchParams.get('login')).toBe('me@example.org');
    // The frame took cid 1, so the popup gets 2. The storage holds no login state, hence the null.
    expect(JSON.parse(address.searchParams.get('state') ?? '')).toMatchObject({ cid: 2, loginState: null });
  });
});

it('login buttons run the login through their own frame', async () => {
  watchFrames();
  const onLogin = vi.fn();
  // Must be set before the buttons are made, because the names in the attributes are looked up
  // only then.
  Reflect.set(window, 'onTestLogin', onLogin);
  document.body.innerHTML =
    '<i class="quillon-login-button" data-onlogin="onTestLogin"></i><i class="quillon-login-button"></i>';
  const library = startLibrary();
  await vi.waitFor(() => expect(document.querySelectorAll('iframe')).toHaveLength(2));
  library.init({ clientId: 'client' });

  // Buttons are made from the last element to the first, so the second element has cid 1.
  const [second, first] = [1, 2];
  for (const cid of [first, second]) receive(cid, 'load', { status: 'unknown' });
  const sent = library.buttonPorts.map((port) => vi.spyOn(port, 'send'));
  receive(first, 'beforeclick');
  expect(sent.map((send) => send.mock.calls)).toEqual([[], [['login:close', {}]]]);

  vi.spyOn(window, 'open');
  receive(first, 'click');
  expect(window.open).not.toHaveBeenCalled();
  receive(first, 'login:closed');
  await vi.waitFor(() => expect(onLogin.mock.calls).toEqual([[anonymous]]));
  expect(sent[0]?.mock.calls.map(([type]) => type)).toEqual(['auth', 'login:proxy']);
  expect(document.querySelectorAll('iframe')).toHaveLength(2);
});

it.each([
  [500, 10, 480],
  [530, 10, 510],
  [531, 20, 490],
])('a page %i px wide leaves a margin of %i px beside the frame', (viewportWidth, margin, width) => {
  expect(frameLimits({ width: viewportWidth, height: 800 })).toEqual({
    margin,
    width,
    maxHeight: 800 - 2 * margin,
  });
});

it('a popup opens over the middle of the page', () => {
  // Left is (1000 - 490) / 2 = 255, and top is (730 - 500) / 2.3 + 50 = 150.
  expect(popupFeatures({ width: 1000, height: 730 }, 0, 50)).toBe(
    'scrollbars=no,left=255,top=150,width=490,height=500',
  );
});
