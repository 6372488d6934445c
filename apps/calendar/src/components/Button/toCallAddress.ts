/** The web address in a call's text, which comes from whoever sent the invitation; nothing for any other text. */
export function toCallAddress(call: string): string | undefined {
  // An access code often follows the link.
  const text = call.trim().replace(/\s.*/s, '');
  if (/^https?:\/\/\S/i.test(text)) return text;
  return /^www\.\S/i.test(text) ? `https://${text}` : undefined;
}
