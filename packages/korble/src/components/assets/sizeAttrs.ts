/** Returns attributes that set the width and height of an element; undefined if `side` is null. */
export const sizeAttrs = (side: string | null) =>
  side ? { style: { height: side, width: side }, 'ie-style': `height: ${side}; width: ${side}` } : undefined;
