/** Stands for an empty cell: a value has one character for each. */
export const BLANK = ' ';

/** What is new in the text of a cell that held a character before the user typed or pasted beside it. */
function getNewPart(text: string, held: string, isLast: boolean): string {
  if (!held || text.length < 2) return text;
  if (isLast) return text.slice(0, 1);
  if (text.endsWith(held)) return text.slice(0, -1);
  return text.startsWith(held) ? text.slice(1) : text;
}

/** The value after a cell got this text, which runs over into the cells behind it, and the cell to go on in. */
export function enterText(value: string, index: number, text: string): { value: string; next: number } {
  const last = value.length - 1;
  const typed = getNewPart(text, value.charAt(index).trim(), index === last);
  const run = typed || BLANK;
  return {
    value: (value.slice(0, index) + run + value.slice(index + run.length)).slice(0, value.length),
    next: Math.min(index + typed.length, last),
  };
}
