/** The web address that a text from outside is; nothing for any other text. */
export function toWebAddress(text: string): string | undefined {
  const address = text.trim();
  if (/^https?:\/\/\S/i.test(address)) return address;
  return /^www\.\S/i.test(address) ? `https://${address}` : undefined;
}
