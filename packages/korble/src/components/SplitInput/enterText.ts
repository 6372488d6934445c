/** Stands for an empty cell: a value has one character for each. */
export const BLANK = ' ';

/**
 * The value after a cell got this text, and the cell to go on in. What the user typed or pasted into it replaces the
 * character it held and runs over into the cells behind it.
 */
export function enterText(
  value: string,
  index: number,
  text: string,
  inserted = text,
): { value: string; next: number } {
  const last = value.length - 1;
  const held = value.charAt(index).trim();
  const typed = inserted && held && index === last ? (text || held).slice(0, 1) : inserted;
  const run = typed || BLANK;
  return {
    value: (value.slice(0, index) + run + value.slice(index + run.length)).slice(0, value.length),
    next: Math.min(index + typed.length, last),
  };
}
