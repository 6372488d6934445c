/** Percent-encodes a text; halves of a cut emoji, which cannot be encoded, become the replacement mark. */
export const encodeComponent = (text: string): string => {
  try {
    return encodeURIComponent(text);
  } catch {
    return encodeURIComponent(text.replace(/[\ud800-\udfff]/gu, '\ufffd'));
  }
};

/** Decodes a percent-encoded text; one that is not properly encoded stays as it is. */
export const decodeComponent = (text: string): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

/** JSON text of any value. What JSON cannot hold, such as a record within itself, is replaced by the reason. */
export const toJson = (value: unknown): string => {
  try {
    return JSON.stringify(value) ?? '';
  } catch (error) {
    return JSON.stringify(String(error));
  }
};

/** The encoded JSON text of a value, and its length: what the value costs in a request body. */
export const computeBatchSize = (value: unknown): { size: number; text: string } => {
  const text = encodeURIComponent(toJson(value));
  return { size: text.length, text };
};
