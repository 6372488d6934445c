import type { CounterParams } from '../../../common/logger/Logger';

interface Metric {
  label: string;
  params?: CounterParams;
}

const isMetric = (value: unknown): value is Metric =>
  typeof value === 'object' && value !== null && typeof (value as Partial<Metric>).label === 'string';

/** The counter that an address asks for: by its name alone, or as JSON with its parameters. */
export function readMetric(text: unknown): Metric | undefined {
  if (typeof text !== 'string' || !text) return undefined;
  try {
    const value: unknown = JSON.parse(text);
    if (isMetric(value)) return value;
  } catch {
    // A plain name is no JSON.
  }
  return { label: text };
}
