/** Whether a view renders anything for the value. */
export const hasViewNode = (value: unknown) => value !== undefined && value !== null && value !== false;

export const isPrimitiveViewNode = (value: unknown): value is string | number =>
  typeof value === 'string' || typeof value === 'number';
