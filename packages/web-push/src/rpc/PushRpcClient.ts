import { sendMetric } from '../logging/metrics';
import type { RpcUrls } from '../options';
import { isRecord, valueAt } from '../records';
import { withDeadline } from '../withDeadline';
import { checkRpcResponse, reportRpcFailure } from './checkRpcResponse';

export interface RpcEnvelope {
  status: number;
  body: unknown;
}

export type RpcRequestOptions = Pick<RequestInit, 'mode' | 'credentials' | 'method' | 'headers'> & {
  body?: string | FormData;
};

export interface RpcCallFlags {
  /** If the login session is missing, renews it and retries once. */
  sdc?: boolean;
  /** Adds the RPC token. */
  token?: boolean;
}

const SDC_PAUSE = 1000;

/**
 * Client of the project's RPC API for one account. Requests have the mode "no-cors", so responses can only be read if
 * the API is on the page's origin.
 */
export class PushRpcClient {
  /** Epoch milliseconds. */
  private lastSDCRequest = 0;
  private token: string | undefined;

  constructor(
    private readonly urls: RpcUrls,
    private readonly email: string,
  ) {}

  static async handleFetchResponse(
    address: string,
    responsePromise: Promise<Response>,
  ): Promise<RpcEnvelope> {
    const envelope = await checkRpcResponse(address, responsePromise);
    if (valueAt(envelope, 'status') !== 200) throw envelope;
    return envelope as RpcEnvelope;
  }

  /** Resolves with the envelope of a successful response. Rejects with any other envelope, or with the error. */
  async fetch(
    address: string,
    options: RpcRequestOptions = {},
    { sdc = true, token = true }: RpcCallFlags = {},
  ): Promise<RpcEnvelope> {
    const { body } = options;
    if (body !== undefined && typeof body !== 'string' && !(body instanceof FormData)) {
      throw new Error('Only string and FormData body supported');
    }
    const send = async (): Promise<RpcEnvelope> => {
      const request: RpcRequestOptions = {
        mode: 'no-cors',
        credentials: 'include',
        method: 'GET',
        ...options,
      };
      const target = this.prepareRequest(request, address, token ? await this.getToken() : '');
      const response = await withDeadline(fetch(target, request));
      return PushRpcClient.handleFetchResponse(address, Promise.resolve(response));
    };
    try {
      return await send().catch((failure) => {
        if (!sdc) throw failure;
        return this.handleNoSDC(failure, address, options, token);
      });
    } catch (failure) {
      reportRpcFailure(address, failure);
      throw failure;
    }
  }

  async getToken(): Promise<string> {
    return this.token ?? this.fetchToken();
  }

  async fetchToken(): Promise<string> {
    const { body } = await this.fetch(this.urls.token, {}, { token: false });
    const token = valueAt(body, 'token');
    if (typeof token !== 'string') throw new Error('Invalid token response');
    this.token = token;
    return token;
  }

  /** Requests the session endpoint, which renews the session's cookie. */
  async fetchSDC(): Promise<void> {
    const now = Date.now();
    if (now - this.lastSDCRequest < SDC_PAUSE) throw new Error('Too many SDC requests');
    this.lastSDCRequest = now;
    const { sdc, project } = this.urls;
    const address = `${sdc}?from=${encodeURIComponent(project)}&dataType=jsonp&jsonp=JSONP_callback`;
    await withDeadline(fetch(address, { mode: 'no-cors', credentials: 'include' }));
  }

  /** Adds the credentials to the request options or, for GET requests, to the returned URL. */
  prepareRequest(options: RpcRequestOptions | undefined, address: string, token: string): string {
    if (!options) throw new Error('Unreachable code');
    const credentials = { email: this.email, token };
    if (options.method === 'GET') {
      const url = new URL(address, this.urls.project);
      for (const [name, value] of Object.entries(credentials)) url.searchParams.set(name, value);
      return url.href;
    }
    if (options.body instanceof FormData) {
      for (const [name, value] of Object.entries(credentials)) options.body.set(name, value);
      return address;
    }
    options.body = JSON.stringify({ ...JSON.parse(options.body ?? '{}'), ...credentials });
    options.headers = { 'content-type': 'application/json' };
    return address;
  }

  /** Renews a missing session and repeats the original request. Rethrows all other errors. */
  async handleNoSDC(
    failure: unknown,
    address: string,
    options: RpcRequestOptions,
    token = true,
  ): Promise<RpcEnvelope> {
    if (!isRecord(failure) || failure.status !== 403 || failure.body !== 'nosdc') {
      sendMetric('push_nosdc_fail');
      throw failure;
    }
    await this.fetchSDC();
    return this.fetch(address, options, { sdc: false, token });
  }
}
