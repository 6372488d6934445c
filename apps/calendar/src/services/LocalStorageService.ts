import { BehaviorSubject, type Observable } from 'rxjs';

const ITEM = 'cache';

/** A small key-value store that other pages of the same origin share: one stream of values for each key. */
export class LocalStorageService {
  private cache: Record<string, unknown> = {};
  private readonly streams = new Map<string, BehaviorSubject<unknown>>();

  constructor() {
    this.init();
    window.addEventListener('storage', () => this.init());
  }

  /** Reads the stored item again; what cannot be read changes nothing. */
  init(): void {
    try {
      const stored: unknown = JSON.parse(window.localStorage.getItem(ITEM) ?? '{}');
      if (typeof stored !== 'object' || stored === null || Array.isArray(stored)) return;
      this.cache = { ...stored };
    } catch {
      return;
    }
    for (const [key, value] of Object.entries(this.cache)) this.publish(key, value);
  }

  /** Starts with the stored value, null when there is none. Check what comes: anybody can write there. */
  get(key: string): Observable<unknown> {
    return this.getStream(key);
  }

  /** Subscribers hear of the value only when it could be stored. */
  set(key: string, value: unknown): void {
    this.cache[key] = value;
    try {
      window.localStorage.setItem(ITEM, JSON.stringify(this.cache));
    } catch {
      return;
    }
    this.publish(key, value);
  }

  private publish(key: string, value: unknown): void {
    this.getStream(key).next(value);
  }

  private getStream(key: string): BehaviorSubject<unknown> {
    let stream = this.streams.get(key);
    if (!stream) {
      stream = new BehaviorSubject(Object.hasOwn(this.cache, key) ? this.cache[key] : null);
      this.streams.set(key, stream);
    }
    return stream;
  }
}
