import { getLoggerName } from './logger';

/** Converts an error to a plain object, including the fields that spreading it would lose. */
export const serializeError = (value: unknown): unknown => {
  if (typeof value !== 'object' || value === null) return value;
  if ('toJSON' in value && typeof value.toJSON === 'function') return value.toJSON();
  const { name, message, stack, code, errno, syscall } = value as Error & Record<string, unknown>;
  return { ...value, name, message, stack, code, errno, syscall };
};

/** Converts an error to its log format. Returns other values unchanged. */
export const describeError = (value: unknown, type?: string): unknown =>
  value instanceof Error ? { from: getLoggerName(), type, error: serializeError(value) } : value;
