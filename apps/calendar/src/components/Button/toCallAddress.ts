import { toWebAddress } from '../../utils/toWebAddress';

/** The web address in a call's text, which comes from whoever sent the invitation; nothing for any other text. */
export const toCallAddress = (call: string): string | undefined =>
  // An access code often follows the link.
  toWebAddress(call.trim().replace(/\s.*/s, ''));
