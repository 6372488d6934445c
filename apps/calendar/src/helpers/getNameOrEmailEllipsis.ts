/** What to call somebody in a short space: the name, or the e-mail without one. */
export function getNameOrEmailEllipsis(name: string, email: string, maxLength: number): string {
  const text = name || email;
  return text.length > maxLength ? `${text.slice(0, maxLength)}...` : text;
}
