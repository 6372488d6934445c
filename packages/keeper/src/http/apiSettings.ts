interface ApiAnswer {
  request?: unknown;
  data?: unknown;
}

/** Finds the API's own status in an answer, or null. */
export type ParseStatus = (answer: ApiAnswer) => unknown;

export interface ApiSettings {
  parseStatus: ParseStatus;
}

const getBody = ({ request, data }: ApiAnswer): Record<string, unknown> | undefined =>
  request && typeof data === 'object' && data !== null ? (data as Record<string, unknown>) : undefined;

/** Status of an answer such as {"status": 200, "body": …}. */
export const rpcLike: ParseStatus = (answer) => {
  const body = getBody(answer);
  return body && 'status' in body && 'body' in body ? body.status : null;
};

/** Status of an answer such as {"code_number": 406, …}. */
export const swaLike: ParseStatus = (answer) => {
  const body = getBody(answer);
  return body && 'code_number' in body ? body.code_number : null;
};

/** How the metrics of HTTP requests read answers. */
export const apiSettings: ApiSettings = { parseStatus: rpcLike };

export const initApi = (settings?: Partial<ApiSettings>): void => {
  Object.assign(apiSettings, settings);
};
