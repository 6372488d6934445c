import { mask } from '@quillon-core/bridge/mask';

type Entry = [level: 'info' | 'warn', values: unknown[]];

/** What happened since the page loaded, without tokens. */
export class RuntimeLog {
  readonly entries: Entry[] = [];

  info(...values: unknown[]): void {
    this.entries.push(['info', values.map((value) => mask(value))]);
  }

  warn(...values: unknown[]): void {
    this.entries.push(['warn', values.map((value) => mask(value))]);
  }

  /** Calls what the page has given; an exception is logged and goes no further. */
  guard<Args extends unknown[]>(callback: ((...args: Args) => unknown) | undefined, ...args: Args): void {
    try {
      callback?.(...args);
    } catch (error) {
      this.warn(error instanceof Error ? (error.stack ?? error.message) : error);
    }
  }
}
