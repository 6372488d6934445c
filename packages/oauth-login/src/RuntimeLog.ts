import { mask } from '@quillon-core/bridge/mask';

type Entry = [level: 'info' | 'warn', values: unknown[]];

/** Logs what happened since the page was loaded, with tokens masked. */
export class RuntimeLog {
  readonly entries: Entry[] = [];

  info(...values: unknown[]): void {
    this.entries.push(['info', values.map((value) => mask(value))]);
  }

  warn(...values: unknown[]): void {
    this.entries.push(['warn', values.map((value) => mask(value))]);
  }

  /** Calls a callback of the page. Logs its errors instead of throwing them. */
  guard<Args extends unknown[]>(callback: ((...args: Args) => unknown) | undefined, ...args: Args): void {
    try {
      callback?.(...args);
    } catch (error) {
      this.warn(error instanceof Error ? (error.stack ?? error.message) : error);
    }
  }
}
