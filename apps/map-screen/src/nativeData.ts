import { log, textOf } from './nativeSide';

/** One character per byte, also where the bytes are UTF-8: the native side counts on it. Throws on anything else. */
export const decodeBase64 = (data: string): string => atob(data);

/** Parses what the native side sent as JSON. Undefined when there is nothing to add; a failure is logged. */
export function parseJson(text: string, failureText: string): unknown {
  try {
    return JSON.parse(text) || undefined;
  } catch (error) {
    log(`${failureText}: ${textOf(error)}`);
    return undefined;
  }
}
