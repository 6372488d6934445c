/** Returns a cookie's decoded value, or an empty string if there is no such cookie. Ignores unencoded whitespace. */
export function getCookie(name: string): string {
  const pieces = document.cookie.split(';').map((piece) => piece.replace(/\s/g, ''));
  const value = pieces.find((piece) => piece.startsWith(`${name}=`))?.slice(name.length + 1) ?? '';
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}
