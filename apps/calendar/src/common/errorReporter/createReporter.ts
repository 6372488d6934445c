/*
 * Builds a Sentry client whose events pass through maskSecrets before they are sent. None of its
 * integrations listens for uncaught errors, so the caller has to capture those itself.
 */
import { mask } from '@quillon-core/bridge/mask';
import {
  BrowserClient,
  dedupeIntegration,
  defaultStackParser,
  type ErrorEvent,
  eventFiltersIntegration,
  httpContextIntegration,
  linkedErrorsIntegration,
  makeFetchTransport,
  Scope,
} from '@sentry/browser';

export type Reporter = Pick<Scope, 'captureException' | 'captureMessage'>;

/** Masks secrets: URLs, messages and extra data can contain the messenger's session ID or a token. */
const maskSecrets = ({ sdkProcessingMetadata, ...event }: ErrorEvent): ErrorEvent => ({
  ...(mask(event) as ErrorEvent),
  sdkProcessingMetadata,
});

export function createReporter(dsn: string, release: string): Reporter {
  const client = new BrowserClient({
    dsn,
    release,
    transport: makeFetchTransport,
    stackParser: defaultStackParser,
    integrations: [
      eventFiltersIntegration(),
      linkedErrorsIntegration(),
      dedupeIntegration(),
      httpContextIntegration(),
    ],
    beforeSend: maskSecrets,
  });
  // The client is attached to this scope and not to Sentry's global one, so reports must go
  // through the returned scope.
  const scope = new Scope();
  scope.setClient(client);
  client.init();
  return scope;
}
