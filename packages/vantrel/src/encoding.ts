/** Percent-encodes text. Lone surrogates, e.g. of a truncated emoji, can't be encoded and are replaced by U+FFFD. */
export const encodeComponent = (text: string): string => {
  try {
    return encodeURIComponent(text);
  } catch {
    return encodeURIComponent(text.replace(/[\ud800-\udfff]/gu, '\ufffd'));
  }
};

/** Decodes percent-encoded text. Returns malformed text unchanged. */
export const decodeComponent = (text: string): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

/** Converts any value to JSON. If it can't be converted, e.g. because it is circular, returns the error as JSON. */
export const toJson = (value: unknown): string => {
  try {
    return JSON.stringify(value) ?? '';
  } catch (error) {
    return JSON.stringify(String(error));
  }
};

/** Converts a value to encoded JSON. `size` is the length that it adds to a request's body. */
export const computeBatchSize = (value: unknown): { size: number; text: string } => {
  const text = encodeURIComponent(toJson(value));
  return { size: text.length, text };
};
