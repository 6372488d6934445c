interface Part {
  start: number;
  text: string;
  isFound: boolean;
}

const escapeWord = (word: string): string => word.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Splits a text into parts that match any of the words, ignoring case, and the parts between them. */
export function splitByWords(text: string, words: readonly string[]): Part[] {
  const found = new Array<boolean>(text.length).fill(false);
  for (const word of words.filter(Boolean)) {
    // A lookahead also finds overlapping matches.
    for (const { index } of text.matchAll(new RegExp(`(?=${escapeWord(word)})`, 'gi'))) {
      found.fill(true, index, index + word.length);
    }
  }
  const parts: Part[] = [];
  for (let start = 0; start < text.length; ) {
    const isFound = found[start]!;
    const end = found.indexOf(!isFound, start);
    parts.push({ start, text: text.slice(start, end < 0 ? undefined : end), isFound });
    start = end < 0 ? text.length : end;
  }
  return parts;
}
