/** Returns the name, or the e-mail if there is no name, cut off after `maxLength` characters. */
export function getNameOrEmailEllipsis(name: string, email: string, maxLength: number): string {
  const text = name || email;
  return text.length > maxLength ? `${text.slice(0, maxLength)}...` : text;
}
