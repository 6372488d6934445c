import { type Cache, InMemoryCache, type NormalizedCacheObject, type Reference } from '@apollo/client/cache';
import type { KeyValueStorage } from '@quillon-core/bridge';
import { isPlainObject } from 'es-toolkit';
import type { DocumentNode } from 'graphql';
import { toStoredForm } from './toStoredForm';

/** Maximum length of the stored copy, in characters. */
const MAX_SIZE = 6 * 1024 * 1024;
const WRITE_DELAY = 1000;

type Store = Pick<KeyValueStorage, 'getItem' | 'setItem' | 'removeItem'>;

interface CacheWrite {
  options: Cache.WriteOptions;
  reference: Reference | undefined;
  /** The cache contents right after this response was written. */
  contents: NormalizedCacheObject;
}

/** The cache replaces changed records instead of mutating them, so comparing references is enough. */
function isSameContents(one: NormalizedCacheObject, other: NormalizedCacheObject): boolean {
  const ids = Object.keys(one);
  return (
    ids.length === Object.keys(other).length && ids.every((id) => id === '__META' || one[id] === other[id])
  );
}

/** Faster than a deep comparison. The key order is stable, because responses follow the order of their query. */
const isSameJson = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other);

/** A cache that is saved to storage, and that skips writing responses without new data. */
export class PersistentCache extends InMemoryCache {
  private readonly lastWrites = new WeakMap<DocumentNode, CacheWrite>();
  private save: (() => Promise<void>) | undefined;
  private saveTimer: ReturnType<typeof setTimeout> | undefined;

  /**
   * Restores the contents stored under the key, then keeps the stored copy up to date. A copy that can't be read is
   * deleted. If a new copy can't be written, the next start begins with an empty cache, but nothing else fails.
   */
  async persist(store: Store, key: string): Promise<void> {
    // The async wrappers turn a synchronous exception in a host's method into a rejection.
    const write = async (text: string) => store.setItem(key, text);
    const remove = async () => store.removeItem(key);
    const dropCopy = () => remove().catch(() => {});
    try {
      const text = await store.getItem(key);
      const contents: unknown = text ? JSON.parse(text) : {};
      if (!isPlainObject(contents)) throw new TypeError('The stored cache is no record');
      this.restore(contents as NormalizedCacheObject);
      // These intervals mark saves in progress, which ended with the previous page.
      this.evict({ id: 'ROOT_QUERY', fieldName: 'updatedEventIntervals' });
      // Otherwise events that are no longer in any list would accumulate for years and slow down every start.
      this.gc();
    } catch {
      await dropCopy();
    }

    let stored = this.extract();
    this.save = async () => {
      const contents = this.extract();
      if (isSameContents(stored, contents)) return;
      stored = contents;
      const text = JSON.stringify(contents);
      // If the new copy can't be stored, the old one is deleted, because it would get more outdated with every start.
      if (text.length > MAX_SIZE) await dropCopy();
      else await write(text).catch(dropCopy);
    };
    // Save at once: a hidden web view may never run again.
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) this.save?.();
    });
  }

  /**
   * Skips a response that equals the query's previous one if the cache hasn't changed since. Most polls return the same
   * data, and writing a busy week takes half a second on a slow phone.
   */
  override write<Data = unknown>(options: Cache.WriteOptions<Data>): Reference | undefined {
    const { query, result, variables, dataId } = options;
    const last = this.lastWrites.get(query);
    if (
      last &&
      last.options.dataId === dataId &&
      isSameContents(last.contents, this.extract()) &&
      isSameJson(last.options.variables, variables) &&
      isSameJson(last.options.result, result)
    ) {
      return last.reference;
    }
    const reference = super.write({ ...options, query: toStoredForm(query) });
    this.lastWrites.set(query, {
      options: options as Cache.WriteOptions,
      reference,
      contents: this.extract(),
    });
    return reference;
  }

  // Direct reads use `read`, watches use `diff`.

  override read<Data = unknown>(options: Cache.ReadOptions<Data>): Data | null {
    return super.read({ ...options, query: toStoredForm(options.query) });
  }

  override diff<Data = unknown>(
    options: Cache.DiffOptions<Data>,
  ): Cache.InternalDiffResultWithDataState<Data> {
    const result = super.diff({ ...options, query: toStoredForm(options.query) });
    // The library declares this type only for calls with an internal option, which it passes itself.
    return result as Cache.InternalDiffResultWithDataState<Data>;
  }

  protected override broadcastWatches(...args: Parameters<InMemoryCache['broadcastWatches']>): void {
    super.broadcastWatches(...args);
    if (!this.save) return;
    this.saveTimer ??= setTimeout(() => {
      this.saveTimer = undefined;
      this.save?.();
    }, WRITE_DELAY);
  }
}
