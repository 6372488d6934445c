/** A number from 0 to 1 that is always the same for the same text. */
export function hash(text: string): number {
  let value = 2166136261;
  for (const letter of text) {
    value = Math.imul(value ^ (letter.codePointAt(0) ?? 0), 16777619);
  }
  // Without this, texts that differ in their last letter alone get almost the same number.
  value = Math.imul(value ^ (value >>> 16), 0x85ebca6b);
  value = Math.imul(value ^ (value >>> 13), 0xc2b2ae35);
  value ^= value >>> 16;
  return (value >>> 0) / 2 ** 32;
}

/** Creates an id from a name, so that links still work after a restart. */
export function uidOf(name: string): string {
  const digits = Array.from({ length: 32 }, (_, index) =>
    Math.floor(hash(`${index}:${name}`) * 16).toString(16),
  );
  const text = digits.join('').toUpperCase();
  return [text.slice(0, 8), text.slice(8, 12), text.slice(12, 16), text.slice(16, 20), text.slice(20)].join(
    '-',
  );
}
