/*
 * Two interceptors turn each request into a log scope and add the outcome to it. The request
 * interceptor opens the scope and stores it on the config; the response interceptor finds it
 * there, which keeps concurrent requests apart without a shared table. Logging only observes:
 * configs and responses are passed on, and failures are rejected again.
 */
import { calvoLogger } from './calvoLogger';
import type { Logger, ScopeHandle } from './createLogger';
import { createLogEntry, createScopeEntry, type Level } from './entry';
import type { HttpClient, HttpResponse, RequestConfig } from './HttpClient';

interface BindingOptions {
  logger: Pick<Logger, 'scope'>;
  /** Matches the URLs of GraphQL requests. */
  gqlPattern: RegExp;
}

/** A request's config, which carries the scope from the request interceptor to the response interceptor. */
interface LoggedConfig extends RequestConfig {
  /**
   * Found again only if the response or error refers to the same config object, since a copy made
   * by spreading loses the hidden field.
   */
  calvoScope?: ScopeHandle;
}

interface RequestDetail extends RequestConfig {
  kind?: 'gql' | 'xhr';
  operationName?: string;
}

const LABEL = 'axios';

const parseBody = (body: unknown): unknown => {
  if (typeof body !== 'string') return body;
  try {
    return JSON.parse(body);
  } catch {
    return body;
  }
};

const getDetail = ({ url, method, params, data }: RequestConfig, isGraphQL: boolean): RequestDetail => {
  const detail: RequestDetail = { kind: isGraphQL ? 'gql' : 'xhr', url, method };
  if (params) detail.params = params;
  if (!data) return detail;
  const body = parseBody(data);
  // The fields of a JSON object sent as text are merged into the detail, so
  // '{"operationName":"Events"}' provides the name that `getTitle` reads. Arrays, other text and
  // bodies that aren't text stay below `data`.
  const isJSONRecord = typeof data === 'string' && typeof body === 'object' && !Array.isArray(body);
  return isJSONRecord ? { ...detail, ...body } : { ...detail, data: body };
};

const getTitle = (
  action: 'Request' | 'Response',
  isGraphQL: boolean,
  { operationName }: RequestDetail,
  { method, url }: RequestConfig,
): string => (isGraphQL ? `[GraphQL] ${action} '${operationName}'` : `[XHR] ${action} '${method} ${url}'`);

const logRequest = (config: LoggedConfig, { logger, gqlPattern }: BindingOptions): void => {
  // A custom pattern must not have the "g" or "y" flag, because `test` would then continue from
  // the position of its previous match.
  const isGraphQL = gqlPattern.test(config.url ?? '');
  const detail = getDetail(config, isGraphQL);
  const title = getTitle('Request', isGraphQL, detail, config);
  const scope = logger.scope(createScopeEntry('info', '\u2139\uFE0F ', LABEL, [title, detail]));
  // Not enumerable, because the client copies a config's enumerable fields, and errors carry them into other logs.
  Object.defineProperty(config, 'calvoScope', { value: scope, configurable: true, writable: true });
};

const logResponse = (
  level: Level,
  badge: string,
  config: LoggedConfig | undefined,
  response: HttpResponse | undefined,
): void => {
  const scope = config?.calvoScope;
  // There is nothing to add to if the failure carries no config or if opening the scope failed.
  if (!config || !scope) return;
  // The second argument is the detail that `logRequest` stored after the title, so the body isn't
  // parsed again.
  const detail: RequestDetail = scope._scopeEntry.args[1] ?? {};
  // `Object(undefined)` is an empty object, so an error without a response is logged with
  // undefined headers instead of throwing.
  const headers: Record<string, unknown> = Object(response?.headers);
  // Copies just two headers by name, which keeps all others out of the log.
  const args = [
    getTitle('Response', detail.kind === 'gql', detail, config),
    {
      status: response?.status,
      headers: { 'x-host': headers['x-host'], 'x-request-id': headers['x-request-id'] },
    },
  ];
  scope.add(createLogEntry(level, badge, LABEL, args));
};

/** Catches errors, so that logging can't make a request fail. */
const safely = (log: () => void): void => {
  try {
    log();
  } catch (error) {
    console.error(error);
  }
};

/** Logs every request of an HTTP client as a scope that contains its response or error. */
export const addAxiosLoggerInterceptor = <Response extends HttpResponse>(
  { interceptors }: HttpClient<Response>,
  options?: Partial<BindingOptions>,
): void => {
  const binding: BindingOptions = { logger: calvoLogger, gqlPattern: /\/graphql/, ...options };
  interceptors.request.use((config) => {
    safely(() => logRequest(config, binding));
    return config;
  });
  interceptors.response.use(
    (response) => {
      safely(() => logResponse('log', '✅ ', response.config, response));
      return response;
    },
    (failure) => {
      // Code can reject with any value, even undefined, which can't be destructured. This line
      // runs outside `safely`, so throwing here would replace the original failure.
      const { config, response } = Object(failure) as { config?: RequestConfig; response?: HttpResponse };
      safely(() => logResponse('error', '❌ ', config, response));
      // Returning normally would turn the failure into a success for the caller.
      return Promise.reject(failure);
    },
  );
};
