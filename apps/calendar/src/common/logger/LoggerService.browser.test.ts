/*
 * These tests drive LoggerService through a counter client that records hits in one list, where a
 * trailing "!" marks a hit passed to sendImmediately. The service picks its client when it is
 * constructed, so a test stubs the globals first. Hits then stay held until signIn publishes the
 * features and the user, which releases the queues. Globals and spies are restored after each
 * test, because the service also writes to window.
 */
import { ReplaySubject } from 'rxjs';
import { afterEach, expect, test, vi } from 'vitest';
import { LoggerService } from './LoggerService';

const options = {
  email: '',
  source: 'touch',
  zelqProjectId: '1',
  logParams: { projectName: 'test' },
};

/** Stubs a counter client that is provided by the page. */
function stubCounters() {
  const sent: unknown[] = [];
  // Kept between calls because setUserService reads the e-mail back through getConfig and ignores
  // later user records once it is set.
  let email = '';
  const counters = {
    send: vi.fn((label: string) => void sent.push(label)),
    sendImmediately: vi.fn((label: string) => void sent.push(`${label}!`)),
    setConfig: vi.fn(({ defaultParams }) => {
      // The call that sets verbose has no defaultParams and must not erase the e-mail.
      email = defaultParams?.email ?? email;
    }),
    getConfig: () => ({ defaultParams: { email } }),
  };
  vi.stubGlobal('vantrel', counters);
  return { sent, counters };
}

function signIn(logger: LoggerService) {
  const user = new ReplaySubject<{ email: string }>(1);
  const features = new ReplaySubject<readonly string[]>(1);
  // Subscribed before the logger, so the first user record publishes the features and flushes the
  // queues before "calendar-app-ready" is sent. The second record finds an e-mail already set and
  // sends nothing.
  user.subscribe(() => features.next([]));
  logger.setFeaturesService({ features, has: () => false });
  logger.setUserService({ user });
  user.next({ email: 'a@b.c' });
  user.next({ email: 'd@e.f' });
}

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('counters wait for the feature list, then each is sent once, in order', () => {
  const { sent } = stubCounters();
  const logger = new LoggerService(options);
  logger.sendImmediately('urgent');
  logger.send('first');
  logger.sendWithoutQueue('at once');
  logger.send('second');
  expect(sent).toEqual(['at once']);
  signIn(logger);
  // "urgent" was called first but comes after "second", because flushQueues empties the ordinary
  // queue before the immediate one.
  expect(sent).toEqual(['at once', 'first', 'second', 'urgent!', 'calendar-app-ready']);
});

test('hits that no longer fit into the queue are sent immediately', () => {
  const { sent } = stubCounters();
  const logger = new LoggerService(options);
  // This makes 1001 hits: numbers 0 to 999 fill the queue, and number 1000 finds it full.
  for (let i = 0; i <= 1000; i++) logger.send(`hit ${i}`);
  expect(sent).toEqual(['hit 1000']);
  signIn(logger);
  // Index 0 is the overflowing hit, so the held ones occupy indexes 1 to 1000.
  expect(sent.slice(1, 1001)).toEqual(Array.from({ length: 1000 }, (_, i) => `hit ${i}`));
});

test('details of a failure are sent without tokens', () => {
  const { counters } = stubCounters();
  const message = { error: 'GET /api?access_token=secret failed' };
  new LoggerService(options).sendWithoutQueue('failed', { rlog: 'log', rlog_message: message });
  expect(JSON.stringify(counters.send.mock.calls)).not.toContain('secret');
  // Masking works on a copy, so the caller's own object keeps its text.
  expect(message.error).toContain('secret');
});

test('a failure of the counter client is reported directly, and a failure of that report is ignored', async () => {
  const { counters } = stubCounters();
  const onRejection = vi.fn();
  window.addEventListener('unhandledrejection', onRejection);
  const fetch = vi.spyOn(window, 'fetch').mockRejectedValue(new Error('offline'));
  counters.send.mockImplementation(() => {
    throw new Error('broken');
  });
  new LoggerService(options).sendWithoutQueue('hit');
  // A timer runs after pending promise callbacks, so an unhandled rejection would have surfaced by
  // now.
  await new Promise((resolve) => setTimeout(resolve));
  expect(String(fetch.mock.calls[0]?.[0])).toMatch(
    /\/update\?p=calendar-mobile-web&.*t=vantrel_call_failed&v=1$/,
  );
  expect(onRejection).not.toHaveBeenCalled();
  window.removeEventListener('unhandledrejection', onRejection);
});

test('a page without its own counter client gets a configured one', () => {
  vi.stubGlobal('vantrel', undefined);
  // The referrer is read once, in the constructor, so it must be replaced before that.
  vi.spyOn(document, 'referrer', 'get').mockReturnValue('https://host.example/?plovrek=secret');
  const logger = new LoggerService({ ...options, email: 'a@b.c', source: 'superapp' });
  expect(window.vantrel?.getConfig()).toMatchObject({
    zorvanPrefix: 'dev',
    r: 'https://host.example/?plovrek=<<CUT>>',
    defaultParams: { p: 'calendar-superapp', email: 'a@b.c' },
  });
  signIn(logger);
  expect(window.vantrel?.getConfig().defaultParams).toMatchObject({ p: 'calendar-superapp', email: 'a@b.c' });
});

test('page-counter messages carry the project unless they name one', () => {
  stubCounters();
  vi.stubGlobal('_zelq', undefined);
  const logger = new LoggerService(options);
  logger.sendToZelq({ type: 'pageView', start: 5 });
  logger.sendToZelq({ type: 'pageView', start: 6, id: '2' });
  // The message is spread after the default project, so its own id "2" wins over "1".
  expect(window._zelq).toMatchObject([{ id: '1', start: 5 }, { id: '2' }]);
});
