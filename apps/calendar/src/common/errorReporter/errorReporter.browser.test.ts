/*
 * Exercises the reporter from its public functions down to the lazily loaded Sentry client, and
 * replaces only the transport, so `sent` holds the serialized envelopes. An error captured before
 * the configuration must be dropped, not queued.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { captureException, captureMessage, initErrorReporter, setReportedUser } from './errorReporter';

/**
 * Vitest moves vi.mock above the other statements, so its factory can use this array only if it is
 * hoisted as well.
 */
const { sent } = vi.hoisted(() => ({ sent: [] as string[] }));

vi.mock('@sentry/browser', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  makeFetchTransport: () => ({
    async send(envelope: unknown) {
      sent.push(JSON.stringify(envelope));
      return {};
    },
    flush: async () => true,
  }),
}));

// The reporter loads this library lazily, which can take too long for a test on a busy machine.
beforeAll(() => import('@sentry/browser'), 60_000);

test('errors are reported with their user and their details, but without secrets', async () => {
  captureException(new Error('before the reporter is configured'));
  initErrorReporter({ dsn: `${location.protocol}//key@${location.host}/sentry/38`, release: 'Vellum@1' });
  setReportedUser('a@b.c');
  window.history.replaceState(null, '', '?plovrek=session-1');

  captureException(new TypeError('GET /api?access_token=secret-2 failed'));
  captureMessage('GQL Error', { level: 'error', extra: { variables: { oauthToken: 'secret-3', uid: '7' } } });
  window.dispatchEvent(
    new PromiseRejectionEvent('unhandledrejection', {
      promise: Promise.resolve(),
      reason: new RangeError('nobody caught this: no calendar at https://host/secret-4'),
    }),
  );

  // One report each for the exception, the message and the unhandled rejection.
  await expect.poll(() => sent, { timeout: 10_000 }).toHaveLength(3);
  const reports = sent.join('\n');
  for (const text of ['TypeError', 'GQL Error', 'nobody caught this', 'a@b.c', 'Vellum@1', '"uid":"7"']) {
    expect(reports).toContain(text);
  }
  // The secrets take different routes: the page's address, an error message, the extra data and a
  // URL in a rejection's reason.
  expect(reports).not.toMatch(/session-1|secret-2|secret-3|secret-4|before the reporter/);
});
