import { getLoggerName } from './logger';

/** An error's own fields and those that a copy would lose. */
export const serializeError = (value: unknown): unknown => {
  if (typeof value !== 'object' || value === null) return value;
  if ('toJSON' in value && typeof value.toJSON === 'function') return value.toJSON();
  const { name, message, stack, code, errno, syscall } = value as Error & Record<string, unknown>;
  return { ...value, name, message, stack, code, errno, syscall };
};

/** How an error is logged. Any other value stays as it is. */
export const describeError = (value: unknown, type?: string): unknown =>
  value instanceof Error ? { from: getLoggerName(), type, error: serializeError(value) } : value;
