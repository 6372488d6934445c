import type { PlainRecord } from './types';

/** The last hits that reached the queue, for people who look for a missing one. */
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
