import { toWebAddress } from '../../utils/toWebAddress';

/** Returns the web address that a call's text starts with, if any. Senders of invitations can enter any text. */
export const toCallAddress = (call: string): string | undefined =>
  // An access code often follows the link.
  toWebAddress(call.trim().replace(/\s.*/s, ''));
