/** Returns an untrusted text as a web address, or undefined if it isn't one. */
export function toWebAddress(text: string): string | undefined {
  const address = text.trim();
  if (/^https?:\/\/\S/i.test(address)) return address;
  return /^www\.\S/i.test(address) ? `https://${address}` : undefined;
}
