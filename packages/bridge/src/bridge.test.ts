/*
 * Checks the bridge between client and host over both transports: the injected `CalendarJsBridge`
 * object, and the web-app transport that is used without it. Tests load a new copy of the bridge,
 * install a recording host and compare the complete list of calls, so order, duplicates and log
 * lines all count. The copy has to be new because the bridge keeps its queue and its permission to
 * send in module variables.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

type Message = [method: string, ...params: unknown[]];

const loadBridge = async () => {
  // Without this, the import would return the cached module, and a test would inherit the
  // permission to send from the one before.
  vi.resetModules();
  return import('./index');
};

/** Installs a host that records every message. Like injected objects, it throws if its methods are detached. */
const installHost = (methods: string[], received: Message[] = []): Message[] => {
  const host: NonNullable<typeof CalendarJsBridge> = {};
  for (const method of methods) {
    // A regular function, because an arrow function has no `this` of its own and couldn't tell how
    // it was called.
    host[method] = function (this: unknown, ...params: unknown[]) {
      if (this !== host) throw new TypeError('wrong receiver');
      received.push([method, ...params]);
    };
  }
  globalThis.CalendarJsBridge = host;
  // The array is returned while still empty and fills up as messages arrive, so tests can keep
  // reading from it.
  return received;
};

/**
 * The log line that precedes a message, with its parameters as JSON after masking.
 */
const mirror = (method: string, params = '[]'): Message => [
  'SendLog',
  `Bridge event called ${method} with params: ${params}`,
];

beforeEach(() => {
  // Keeps the output quiet and also records the calls, which some tests search for secrets.
  for (const method of ['log', 'error'] as const) vi.spyOn(console, method).mockImplementation(() => {});
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  // The globals outlive a test, and a host left behind would keep the next one from using the
  // web-app transport.
  globalThis.CalendarJsBridge = undefined;
  globalThis.ExternalRouter = undefined;
});

describe('messages to the host', () => {
  it('wait for "onAppLoaded" and then arrive in order, each after a log line about it', async () => {
    const bridge = await loadBridge();
    // "onDateChanged" is left out on purpose: its log line arrives below, but the message itself
    // doesn't.
    const received = installHost([
      'SendLog',
      'onAppLoaded',
      'onRouteChange',
      'ReadDataV2',
      'HandleAuthError',
    ]);

    // The promise resolves although the line is only queued, so callers that await a message
    // aren't held up by startup.
    await bridge.send('SendLog', 'first line');
    bridge.send('onRouteChange', 'day', null, true, false, false);
    bridge.send('onDateChanged', 1);
    expect(received).toEqual([]);

    bridge.send('ReadDataV2', 'key');
    bridge.send('HandleAuthError');
    // `splice(0)` also empties the list, so that the next comparison starts with what
    // `allowSending` delivers.
    expect(received.splice(0)).toEqual([
      mirror('ReadDataV2', '["key"]'),
      ['ReadDataV2', 'key'],
      mirror('HandleAuthError'),
      ['HandleAuthError'],
    ]);

    // The given message overtakes the three that were queued before it.
    bridge.allowSending('onAppLoaded');
    expect(received).toEqual([
      mirror('onAppLoaded'),
      ['onAppLoaded'],
      mirror('SendLog', '["first line"]'),
      ['SendLog', 'first line'],
      mirror('onRouteChange', '["day",null,true,false,false]'),
      ['onRouteChange', 'day', null, true, false, false],
      mirror('onDateChanged', '[1]'),
    ]);
  });

  it('are masked in log lines and the console, but arrive unmasked', async () => {
    const bridge = await loadBridge();
    const received = installHost(['SendLog', 'OpenPopup']);
    bridge.allowSending();
    bridge.send('OpenPopup', 'https://host/create?plovrek=secret&theme=dark');

    expect(received).toEqual([
      mirror('OpenPopup', '["https://host/create?plovrek=<<CUT>>&theme=dark"]'),
      ['OpenPopup', 'https://host/create?plovrek=secret&theme=dark'],
    ]);
    // Checked separately, since the console gets the masked parameters through a call of its own.
    expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain('secret');
  });

  it('are not blocked by a message that makes the host throw', async () => {
    const bridge = await loadBridge();
    const received = installHost(['HideSpinner']);
    const fail = () => {
      throw new Error('host is busy');
    };
    const broken = ['onAppLoaded', 'ShowSpinner', 'SendLog', 'StoreDataV2', 'HandleAuthError'];
    // Replaces or adds methods on the installed host. `HideSpinner` is the only one left that
    // works.
    Object.assign(globalThis.CalendarJsBridge ?? {}, Object.fromEntries(broken.map((name) => [name, fail])));
    bridge.send('ShowSpinner');
    bridge.send('StoreDataV2', 'key', 'text');
    bridge.send('HideSpinner');

    // `StoreDataV2` throws here too, but for queued messages the error is caught and reported,
    // because their caller is long gone.
    bridge.allowSending('onAppLoaded');
    expect(received).toEqual([['HideSpinner']]);
    await expect(bridge.send('ShowSpinner')).resolves.toBeUndefined();
    // The failed log line is reported first and the message after it, so the last call is the one
    // about the message.
    expect(console.error).toHaveBeenLastCalledWith('Bridge message ShowSpinner failed', expect.any(Error));

    // Errors are thrown for these, because the client's stored data and login depend on them.
    expect(() => bridge.send('StoreDataV2', 'key', 'text')).toThrow('host is busy');
    expect(() => bridge.send('HandleAuthError')).toThrow('host is busy');
  });
});

describe('events of the host', () => {
  it('reach every listener in order, even after one that throws', async () => {
    // The emitter rethrows a listener's error in a timer. With fake timers, that error waits until
    // the test runs them.
    vi.useFakeTimers();
    const bridge = await loadBridge();
    globalThis.CalendarJsBridge = {};
    const receivedEvents: unknown[] = [];
    const removedListener = () => receivedEvents.push('leaving');
    bridge.legacyInitialize(Object.values(bridge.BridgeEventType));
    bridge.subscribe(removedListener);
    // Subscribed before the recording listener, so that its error would keep events from it if the
    // emitter stopped there.
    bridge.subscribe(() => {
      throw new Error('broken listener');
    });
    bridge.subscribe((event) => receivedEvents.push(event));
    bridge.unsubscribe(removedListener);

    // One method for each event, in the order of the enum.
    expect(Object.keys(globalThis.ExternalRouter ?? {})).toEqual(Object.values(bridge.BridgeEventType));
    globalThis.ExternalRouter?.Ping?.();
    globalThis.ExternalRouter?.SetOauthToken?.('secret');

    expect(receivedEvents).toEqual([{ type: 'Ping' }, { type: 'SetOauthToken', payload: 'secret' }]);
    // `toEqual` treats a missing property and an undefined one alike, so the absence of `payload`
    // needs its own check.
    expect(receivedEvents[0]).not.toHaveProperty('payload');
    expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain('secret');
    // The error isn't swallowed: it surfaces when the timer runs, after the other listeners have
    // been called.
    expect(() => vi.runAllTimers()).toThrow('broken listener');
  });
});

describe('without CalendarJsBridge', () => {
  it('messages and events use the web-app transport', async () => {
    const bridge = await loadBridge();
    const sent = vi.spyOn(bridge.webAppBridge, 'send').mockResolvedValue({ ok: true });
    const listen = vi.spyOn(bridge.webAppBridge, 'subscribe');
    const listener = vi.fn();
    bridge.allowSending();
    bridge.subscribe(listener);

    // Unlike with `CalendarJsBridge`, the caller gets the host's response.
    await expect(bridge.send('StoreData', { key: 'a', data: 'b' })).resolves.toEqual({ ok: true });
    bridge.send('onBackPressed', false);
    bridge.send('SendLog', 'line');
    // A single record is passed on as it is, and other parameters are wrapped in `params`. The
    // stored text "b" shows up in the log line as 1 but reaches the host unchanged. The last line
    // has no announcement, because this transport doesn't announce log lines.
    expect(sent.mock.calls).toEqual([
      ['SendLog', { params: ['Bridge event called StoreData with params: [{"key":"a","data":1}]'] }],
      ['StoreData', { key: 'a', data: 'b' }],
      ['SendLog', { params: ['Bridge event called onBackPressed with params: [false]'] }],
      ['onBackPressed', { params: [false] }],
      ['SendLog', { params: ['line'] }],
    ]);

    // The function that the bridge registered with the transport, which wraps the test's listener.
    const deliver = listen.mock.calls[0]?.[0];
    // Has a `request_id`, so it counts as the response to a request and must not reach the
    // listener.
    deliver?.({ detail: { type: 'SendLogResult', data: { request_id: 1 } } });
    deliver?.({ detail: { type: 'SetTheme', data: 'dark' } });
    expect(listener.mock.calls).toEqual([[{ type: 'SetTheme', payload: 'dark' }]]);
  });
});
