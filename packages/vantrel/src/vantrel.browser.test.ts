/*
 * Checks how the page's counter client sends batches in a real browser. XMLHttpRequest and the
 * beacon are spied on and their sending is mocked, so the tests read what would have been sent
 * from the recorded calls. One client, configured once for the whole file, is shared by the tests,
 * so a test must not leave hits pending for the next one.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { readBatch } from './testRequests';
import { vantrel } from './vantrel';

const beacon = vi.spyOn(navigator, 'sendBeacon');
const open = vi.spyOn(XMLHttpRequest.prototype, 'open');
const send = vi.spyOn(XMLHttpRequest.prototype, 'send');
const header = vi.spyOn(XMLHttpRequest.prototype, 'setRequestHeader');
const beforeSend = vi.fn<() => unknown>();

vantrel.setConfig({ vantrelZorvanUrl: '/counters', beforeSend, defaultParams: { p: 'calendar' } });

beforeEach(() => {
  // The beacon test ends with a beacon that refuses data, so acceptance has to be restored before
  // each test.
  beacon.mockReturnValue(true);
  send.mockReturnValue();
});
afterEach(() => vi.clearAllMocks());

it('posts a batch with cookies and without custom headers', () => {
  vantrel.sendImmediately('ready');
  // `contexts` holds the `this` of each call, which here is the request object itself.
  const request = send.mock.contexts[0] as XMLHttpRequest;
  expect(open).toHaveBeenCalledWith('POST', expect.stringMatching(/^\/counters\/batch\?p=calendar&/), true);
  expect(request.withCredentials).toBe(true);
  expect(header).not.toHaveBeenCalled();
  expect(readBatch('', String(send.mock.calls[0]?.[0])).hits).toMatchObject([{ t: 'ready' }]);
});

it('lets the page cancel a request, and survives one that fails', () => {
  beforeSend.mockReturnValueOnce(false);
  vantrel.sendImmediately('cancelled');
  expect(send).not.toHaveBeenCalled();

  const error = vi.spyOn(console, 'error').mockReturnValue();
  send.mockImplementationOnce(() => {
    throw new Error('blocked');
  });
  vantrel.sendImmediately('blocked');
  expect(error).toHaveBeenCalledWith('vantrel.send failed:', expect.any(Error));
});

it.each(['beforeunload', 'pagehide', 'visibilitychange'])(
  'sends pending hits as a beacon on %s, only once',
  (event) => {
    // Dispatching `visibilitychange` doesn't hide the page, so the hidden state has to be faked.
    const visibility = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
    vantrel.send('last');
    window.dispatchEvent(new Event(event));
    // Nothing is pending any more, so the second event must not cause another beacon.
    window.dispatchEvent(new Event(event));
    expect(beacon).toHaveBeenCalledOnce();
    const [url, body] = beacon.mock.calls[0]!;
    expect(readBatch(String(url), String(body)).hits).toMatchObject([{ t: 'last' }]);
    expect(send).not.toHaveBeenCalled();

    // A beacon that returns false has not accepted the data. The hit must then go out by
    // XMLHttpRequest instead of being lost.
    beacon.mockReturnValue(false);
    vantrel.send('refused');
    window.dispatchEvent(new Event(event));
    expect(send).toHaveBeenCalledOnce();
    visibility.mockRestore();
  },
);

it('encodes each of 1000 pending hits only once', () => {
  const encode = vi.spyOn(window, 'encodeURIComponent');
  for (let index = 0; index < 1000; index++) {
    vantrel.send(['events', 'fetch', 'success'], { i: { total: index, parse: 3 } });
  }
  vantrel.sendImmediately('last');
  const sum = (texts: unknown[]) => texts.reduce<number>((size, text) => size + String(text).length, 0);
  const sent = sum(send.mock.calls.map(([body]) => body));
  expect(sent).toBeGreaterThan(100_000);
  // Compares the characters given to the encoder with those sent. Encoding all pending hits again
  // whenever one is added would push the first sum far above the second.
  expect(sum(encode.mock.calls.map(([text]) => text))).toBeLessThan(sent);
  encode.mockRestore();
});

it('mirrors hits to the analytics tag if given a tracking id', () => {
  const page = window as { dataLayer?: ArrayLike<unknown>[] };
  vantrel.send('events_fetch_new_event', { i: { total: 5 } }, 'id-1');
  expect(document.head.querySelector('script[src$="/gtag/js?id=id-1"]')).not.toBeNull();
  // `slice(1)` drops the "js" command, whose date varies. The event name is the hit's name plus
  // its interval, "events_fetch_new_event_total": the first two parts become category and action,
  // the rest the label.
  expect(page.dataLayer?.map((command) => [...Array.from(command)]).slice(1)).toEqual([
    ['config', 'id-1', { send_page_view: false }],
    [
      'event',
      'fetch',
      { value: 5, send_to: 'id-1', event_category: 'events', event_label: 'new_event_total' },
    ],
  ]);
});
