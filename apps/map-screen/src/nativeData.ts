import { getErrorMessage, log } from './nativeSide';

/** Returns one character per byte and doesn't decode UTF-8, as the native side expects. Throws on invalid Base64. */
export const decodeBase64 = (data: string): string => atob(data);

/** Parses JSON from the native side. Returns undefined for falsy values, and for invalid JSON, which it logs. */
export function parseJson(text: string, failureText: string): unknown {
  try {
    return JSON.parse(text) || undefined;
  } catch (error) {
    log(`${failureText}: ${getErrorMessage(error)}`);
    return undefined;
  }
}
