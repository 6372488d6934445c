/*
 * Turns a hit written like a query string into a name and a parameter record. Each value is
 * percent-decoded first and then read as JSON, so "v=5" yields the number 5, while text that isn't
 * JSON stays text.
 */
import { decodeComponent } from './encoding';
import type { Params } from './types';

const parseValue = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

const TEXT_FIELDS = ['p', 'email', 't_feature', 'rlog'];

const parseField = (piece: string): [string, unknown] => {
  const [encodedName = '', encodedValue = ''] = piece.split('=');
  const name = decodeComponent(encodedName);
  const value = parseValue(decodeComponent(encodedValue));
  // The listed fields stay text even if they look like JSON: "rlog=12" gives "12", not 12. A
  // literal null remains null.
  return [name, TEXT_FIELDS.includes(name) && value !== null ? String(value) : value];
};

/** Parses a hit such as `events_fetch&v=5&i=%7B%22a%22%3A1%7D`. Fields without "=" are set to empty text. */
export const parseRawHit = (raw: string): { name: string; params: Params } => {
  const [name = '', ...pieces] = raw.split('&');
  return { name, params: Object.fromEntries(pieces.map(parseField)) };
};
