/** Returns the URL that refreshes the session. Its origin is that of `AUTH_URL`, or the page's own if it isn't set. */
export function getSdcPath(): string {
  const { href, origin } = window.location;
  return `${new URL(window.AUTH_URL ?? '', href).origin}/sdc?from=${encodeURIComponent(origin)}`;
}
