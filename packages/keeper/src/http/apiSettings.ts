interface ApiResponse {
  request?: unknown;
  data?: unknown;
}

/** Reads the API's own status from a response. Returns null if there is none. */
export type ParseStatus = (response: ApiResponse) => unknown;

export interface ApiSettings {
  parseStatus: ParseStatus;
}

const getBody = ({ request, data }: ApiResponse): Record<string, unknown> | undefined =>
  request && typeof data === 'object' && data !== null ? (data as Record<string, unknown>) : undefined;

/** Reads the status from a response body such as {"status": 200, "body": …}. */
export const rpcLike: ParseStatus = (response) => {
  const body = getBody(response);
  return body && 'status' in body && 'body' in body ? body.status : null;
};

/** Reads the status from a response body such as {"code_number": 406, …}. */
export const swaLike: ParseStatus = (response) => {
  const body = getBody(response);
  return body && 'code_number' in body ? body.code_number : null;
};

/** How the HTTP request metrics read responses. */
export const apiSettings: ApiSettings = { parseStatus: rpcLike };

export const initApi = (settings?: Partial<ApiSettings>): void => {
  Object.assign(apiSettings, settings);
};
