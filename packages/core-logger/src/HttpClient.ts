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

/** What hooks on requests and responses need of an HTTP client's instance. */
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
