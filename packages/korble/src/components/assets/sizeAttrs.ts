/** The attributes that make an element a square of the given side; none without a side. */
export const sizeAttrs = (side: string | null) =>
  side ? { style: { height: side, width: side }, 'ie-style': `height: ${side}; width: ${side}` } : undefined;
