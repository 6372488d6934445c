/**
 * Returns the last parameter of a path, decoded once. The router's own decoding breaks parameters that contain "%", so
 * pages whose parameter is a URL or an external id read it from the path with this function.
 */
export function getLastPathParam(pathname: string): string {
  const segment = pathname.replace(/\/$/, '').split('/').pop() ?? '';
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}
