/** Whether the value counts as content of a view. Empty text and 0 do. */
export const hasViewNode = (value: unknown) => value !== undefined && value !== null && value !== false;

export const isPrimitiveViewNode = (value: unknown): value is string | number =>
  typeof value === 'string' || typeof value === 'number';
