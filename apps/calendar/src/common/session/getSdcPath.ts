/** Where the session is refreshed: on the server of `AUTH_URL`, else on the page's own. */
export function getSdcPath(): string {
  const { href, origin } = window.location;
  return `${new URL(window.AUTH_URL ?? '', href).origin}/sdc?from=${encodeURIComponent(origin)}`;
}
