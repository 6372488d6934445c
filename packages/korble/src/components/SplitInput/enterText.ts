/** Represents an empty cell in the value, which has one character per cell. */
export const BLANK = ' ';

/**
 * Returns the value after an input and the index of the cell to focus next. The text that the user typed or pasted into
 * a cell replaces its character and continues in the cells after it.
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
