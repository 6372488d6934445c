/** The part of XMLHttpRequest that the metrics read. */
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

/** Returns "" for other response types than text, because reading their `responseText` throws. */
export const getResponseText = (request: RequestObject): string =>
  !request.responseType || request.responseType === 'text' ? request.responseText : '';

/** Returns undefined if the length can't be read. */
export const getResponseLength = (request: RequestObject): number | undefined => {
  try {
    return getResponseText(request).length || Number(request.getResponseHeader('content-length')) || 0;
  } catch {
    return undefined;
  }
};
