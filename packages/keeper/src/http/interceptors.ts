import type { HttpClient, HttpResponse, RequestConfig } from 'core-logger/HttpClient';
import { getCoreKeeper } from '../lifecycle/coreKeeper';
import { perfNow } from '../platform/perfNow';
import { safely } from '../platform/safely';
import type { ApiOptions } from './api';

interface TimedConfig extends RequestConfig {
  keeper?: { start: number };
  operationName?: string;
}

interface Failure {
  config?: TimedConfig;
  request?: unknown;
  response?: { config?: TimedConfig };
}

/** Reports a request to the page's global `coreKeeper`, if there is one. */
export const coreKeeperAPI = (request: unknown, options: ApiOptions): void =>
  getCoreKeeper()?.api(request, options);

const getDuration = (config: TimedConfig | undefined): number =>
  config?.keeper ? perfNow() - config.keeper.start : 0;

const getFailureDuration = (failure: Failure): number =>
  getDuration('response' in failure ? failure.response?.config : failure.config);

/** Adds a start time to every request and calls back when it ends. Errors in the callbacks don't fail the request. */
const watchRequests = <Response extends HttpResponse>(
  { interceptors }: HttpClient<Response>,
  onResponse: (response: Response) => void,
  onFailure: (failure: Failure) => void,
): void => {
  interceptors.request.use((config) => Object.assign(config, { keeper: { start: perfNow() } }));
  interceptors.response.use(
    (response) => {
      safely(() => onResponse(response));
      return response;
    },
    (failure) => {
      safely(() => onFailure(Object(failure)));
      return Promise.reject(failure);
    },
  );
};

/** Reports every request of an HTTP client with its duration. */
export const addKeeperInterceptors = <Response extends HttpResponse>(
  client: HttpClient<Response>,
  extra: ApiOptions = {},
): void =>
  watchRequests(
    client,
    (response) => coreKeeperAPI(response, { ...extra, duration: getDuration(response.config) }),
    (failure) => coreKeeperAPI(failure.request, { ...extra, duration: getFailureDuration(failure) }),
  );

const isGraphQL = (config: TimedConfig | undefined): config is TimedConfig & { url: string } =>
  config?.url?.includes('graphql') ?? false;

const getOperationURL = ({ url, operationName }: TimedConfig): string => `${url}/${operationName || 'unk'}`;

/**
 * Reports the GraphQL requests of an HTTP client with their duration and the status that `toStatus` reads from the
 * response. If it differs from the HTTP status, deletes `status` from the response; the request object still has it.
 */
export const addGQLKeeperInterceptors = <Response extends HttpResponse>(
  client: HttpClient<Response>,
  toStatus: (response: Response) => number | undefined,
  extra: ApiOptions = {},
): void =>
  watchRequests(
    client,
    (response) => {
      const config: TimedConfig = response.config;
      if (!isGraphQL(config)) return;
      const apiStatus = toStatus(response);
      if (apiStatus && apiStatus !== response.status) delete (response as Partial<HttpResponse>).status;
      const url = getOperationURL(config);
      coreKeeperAPI(response, { ...extra, url, duration: getDuration(config), apiStatus });
    },
    (failure) => {
      if (!isGraphQL(failure.config)) return;
      const url = getOperationURL(failure.config);
      coreKeeperAPI(failure.request, { ...extra, url, duration: getFailureDuration(failure) });
    },
  );
