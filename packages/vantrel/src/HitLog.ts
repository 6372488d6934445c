import type { PlainRecord } from './types';

/** Keeps the last hits that were passed to the queue, to debug missing ones. */
export class HitLog {
  maxSize = 500;
  private entries: PlainRecord[] = [];

  add(hit: PlainRecord): void {
    this.entries.push(hit);
    while (this.entries.length > this.maxSize) this.entries.shift();
  }

  /** Oldest first. */
  getLog(): PlainRecord[] {
    return [...this.entries];
  }

  clear(): void {
    this.entries = [];
  }
}
