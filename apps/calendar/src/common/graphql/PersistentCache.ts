import { type Cache, InMemoryCache, type NormalizedCacheObject, type Reference } from '@apollo/client/cache';
import type { KeyValueStorage } from '@quillon-core/bridge';
import { isPlainObject } from 'es-toolkit';
import type { DocumentNode } from 'graphql';
import { toStoredForm } from './toStoredForm';

/** Longest copy, in characters, that is stored. */
const MAX_SIZE = 6 * 1024 * 1024;
const WRITE_DELAY = 1000;

type Store = Pick<KeyValueStorage, 'getItem' | 'setItem' | 'removeItem'>;

interface FiledAnswer {
  options: Cache.WriteOptions;
  reference: Reference | undefined;
  /** The cache as this answer left it. */
  contents: NormalizedCacheObject;
}

/** Stored records are replaced, never changed, so that their identities tell whether anything is new. */
function isSameContents(one: NormalizedCacheObject, other: NormalizedCacheObject): boolean {
  const ids = Object.keys(one);
  return (
    ids.length === Object.keys(other).length && ids.every((id) => id === '__META' || one[id] === other[id])
  );
}

/** Quicker than to compare member by member; answers keep the order of their query. */
const isSameJson = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other);

/** A cache whose contents outlive the page, and which takes no time over answers that bring nothing new. */
export class PersistentCache extends InMemoryCache {
  private readonly filedAnswers = new WeakMap<DocumentNode, FiledAnswer>();
  private save: (() => Promise<void>) | undefined;
  private saveTimer: ReturnType<typeof setTimeout> | undefined;

  /**
   * Takes over what the store holds under the key, then keeps that copy in step with the cache. A copy that cannot
   * be read is dropped; a store that refuses one costs the next start its contents, and no more.
   */
  async persist(store: Store, key: string): Promise<void> {
    // A host's method may also throw at once: here that is a rejection like any other.
    const write = async (text: string) => store.setItem(key, text);
    const remove = async () => store.removeItem(key);
    const dropCopy = () => remove().catch(() => {});
    try {
      const text = await store.getItem(key);
      const contents: unknown = text ? JSON.parse(text) : {};
      if (!isPlainObject(contents)) throw new TypeError('The stored cache is no record');
      this.restore(contents as NormalizedCacheObject);
      // These mark running saves, which have ended with their page.
      this.evict({ id: 'ROOT_QUERY', fieldName: 'updatedEventIntervals' });
      // Events that no list names any more would gather for years, and every start would take longer.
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
      // Better no copy than one that grows older with every start.
      if (text.length > MAX_SIZE) await dropCopy();
      else await write(text).catch(dropCopy);
    };
    // A web view that is put away may never run again.
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) this.save?.();
    });
  }

  /**
   * Filing a busy week takes a slow phone half a second, and most polls bring what the last one brought. Such an
   * answer is left alone when nothing else has changed the cache since.
   */
  override write<Data = unknown>(options: Cache.WriteOptions<Data>): Reference | undefined {
    const { query, result, variables, dataId } = options;
    const last = this.filedAnswers.get(query);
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
    this.filedAnswers.set(query, {
      options: options as Cache.WriteOptions,
      reference,
      contents: this.extract(),
    });
    return reference;
  }

  // Both ways of reading, the second one for watches.

  override read<Data = unknown>(options: Cache.ReadOptions<Data>): Data | null {
    return super.read({ ...options, query: toStoredForm(options.query) });
  }

  override diff<Data = unknown>(
    options: Cache.DiffOptions<Data>,
  ): Cache.InternalDiffResultWithDataState<Data> {
    const answer = super.diff({ ...options, query: toStoredForm(options.query) });
    // The library itself asks for the fuller answer, by an option that is not public.
    return answer as Cache.InternalDiffResultWithDataState<Data>;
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
