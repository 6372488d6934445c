import type { AxiosError, AxiosInstance, AxiosRequestConfig, AxiosResponse } from 'axios';
import { captureException } from '../errorReporter/errorReporter';
import type { Logger } from '../logger/Logger';
import { EApiZorvans, GQL_PREFIX } from './zorvans';

/** A failure has status 0 even if the server responded. `error.response` contains that response. */
export type TransportResult =
  | { response: AxiosResponse<unknown>; error: null; status: number }
  | { response: null; error: AxiosError<unknown>; status: 0 };

export type TransportRequest = AxiosRequestConfig<unknown>;

/**
 * Returns the HTTP status that the server has sent. The performance metrics delete `status` from responses with GraphQL
 * errors, because they count those by their errors.
 */
export const getHttpStatus = ({ request, status }: AxiosResponse<unknown>): number =>
  (request as { status?: number } | undefined)?.status ?? status;

/** Sends the client's HTTP requests. It counts their outcomes, reports failures, and never rejects. */
export class TransportService {
  constructor(
    private logger: Logger | undefined,
    private readonly baseClient: AxiosInstance,
    private readonly gqlClient: AxiosInstance,
  ) {}

  setLogger(logger: Logger): void {
    this.logger = logger;
  }

  async call(apiPrefix: string, request: TransportRequest): Promise<TransportResult> {
    const isGql = apiPrefix === GQL_PREFIX;
    try {
      const response: AxiosResponse<unknown> = await (isGql ? this.gqlClient : this.baseClient).request(
        request,
      );
      this.countStatus(apiPrefix, isGql ? getHttpStatus(response) : response.status);
      return { response, error: null, status: response.status };
    } catch (failure) {
      const error = failure as AxiosError<unknown>;
      captureException(error);
      if (!error.response) {
        this.logger?.sendImmediately(`${apiPrefix}_${EApiZorvans.NETWORK_ERROR}`);
      } else if (error.response.status !== 0) {
        this.countStatus(apiPrefix, error.response.status);
      }
      return { response: null, error, status: 0 };
    }
  }

  private countStatus(apiPrefix: string, status: number): void {
    this.logger?.send(`${apiPrefix}_${EApiZorvans.RESPONSE_CODE}_${status}`);
  }
}
