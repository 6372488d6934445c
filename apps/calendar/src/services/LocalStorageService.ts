import { BehaviorSubject, type Observable } from 'rxjs';

const ITEM = 'cache';

/** A small key-value store, shared with other pages of the same origin. Each key has an observable of its values. */
export class LocalStorageService {
  private cache: Record<string, unknown> = {};
  private readonly streams = new Map<string, BehaviorSubject<unknown>>();

  constructor() {
    this.init();
    window.addEventListener('storage', () => this.init());
  }

  /** Reads the stored item and emits its values. Ignores it if it is invalid. */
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

  /** Emits the stored value first, or null if there is none. Validate the values, because any code can write them. */
  get(key: string): Observable<unknown> {
    return this.getStream(key);
  }

  /** Emits the value to subscribers only if it could be stored. */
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
