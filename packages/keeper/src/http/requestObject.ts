/** What the metrics read of an XMLHttpRequest. */
export interface RequestObject
  extends Pick<
    XMLHttpRequest,
    | 'status'
    | 'statusText'
    | 'readyState'
    | 'responseURL'
    | 'responseType'
    | 'responseText'
    | 'getResponseHeader'
  > {}

/** The answer's text, or none: an XMLHttpRequest throws when its answer is of another type. */
export const getResponseText = (request: RequestObject): string =>
  !request.responseType || request.responseType === 'text' ? request.responseText : '';

/** Nothing when the request does not tell. */
export const getResponseLength = (request: RequestObject): number | undefined => {
  try {
    return getResponseText(request).length || Number(request.getResponseHeader('content-length')) || 0;
  } catch {
    return undefined;
  }
};
