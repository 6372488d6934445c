/*
 * Keeps log lines in an array that lasts as long as the page, adding at the end and dropping from
 * the front.
 */
import type { LogEntry, LogLevel, LogStore } from './LogStore';

export class MemoryLogStore implements LogStore {
  private entries: LogEntry[] = [];

  constructor(
    private readonly loggerName: string,
    private readonly maxEntries: number,
  ) {}

  log(...data: unknown[]): void {
    this.write('log', data);
  }

  error(...data: unknown[]): void {
    this.write('error', data);
  }

  async getAllEntries(): Promise<LogEntry[]> {
    return this.entries;
  }

  clear(): void {
    // `getAllEntries` hands out the array itself, so a new one leaves lists already handed out
    // intact.
    this.entries = [];
  }

  private write(level: LogLevel, data: unknown[]): void {
    this.entries.push({ ts: Date.now(), from: this.loggerName, level, data });
    // Each write adds one entry, so removing one is enough.
    if (this.entries.length > this.maxEntries) this.entries.shift();
  }
}
