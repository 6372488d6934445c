import type { CounterParams } from '../../../common/logger/Logger';

interface Metric {
  label: string;
  params?: CounterParams;
}

const isMetric = (value: unknown): value is Metric =>
  typeof value === 'object' && value !== null && typeof (value as Partial<Metric>).label === 'string';

/** Returns the counter requested by a URL, either as a plain name or as JSON with parameters. */
export function readMetric(text: unknown): Metric | undefined {
  if (typeof text !== 'string' || !text) return undefined;
  try {
    const value: unknown = JSON.parse(text);
    if (isMetric(value)) return value;
  } catch {
    // A plain name isn't JSON.
  }
  return { label: text };
}
