export interface RequestConfig {
  url?: string;
  method?: string;
  params?: unknown;
  data?: unknown;
}

export interface HttpResponse {
  status: number;
  headers?: unknown;
  config: RequestConfig;
}

/** The part of an HTTP client that is needed to add interceptors. */
export interface HttpClient<Response extends HttpResponse> {
  interceptors: {
    request: { use: (onRequest: <Config extends RequestConfig>(config: Config) => Config) => unknown };
    response: {
      use: (
        onResponse: (response: Response) => Response,
        onFailure: (failure: unknown) => Promise<never>,
      ) => unknown;
    };
  };
}
