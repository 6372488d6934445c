/**
 * The parameter that ends a path, decoded once. The router decodes paths in its own way first, which breaks
 * parameters that hold a "%": pages whose parameter is a link or a foreign id read it from the page's path.
 */
export function getLastPathParam(pathname: string): string {
  const segment = pathname.replace(/\/$/, '').split('/').pop() ?? '';
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}
