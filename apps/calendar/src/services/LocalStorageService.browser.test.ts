/*
 * Runs the store and the flags built on it against a real `localStorage`, covering the first value
 * of a stream, invalid items, changes from another page and failed writes. The instances share the
 * single item `cache`, so it is cleared before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EFlags } from './EFlags';
import { FlagsService } from './FlagsService';
import { LocalStorageService } from './LocalStorageService';

const read = () => JSON.parse(localStorage.getItem('cache') ?? 'null');

function watch(service: LocalStorageService, key: string): unknown[] {
  const values: unknown[] = [];
  service.get(key).subscribe((value) => values.push(value));
  return values;
}

beforeEach(() => localStorage.clear());

test('a key has one stream, which begins with the stored value or null', () => {
  localStorage.setItem('cache', '{"viewMode":"day"}');
  const service = new LocalStorageService();
  // Plain objects inherit `toString`, so the null shows that only the item's own keys count as
  // stored.
  const [mode, other] = [watch(service, 'viewMode'), watch(service, 'toString')];
  service.set('toString', 1);
  expect([mode, other]).toEqual([['day'], [null, 1]]);
  expect(read()).toEqual({ viewMode: 'day', toString: 1 });
});

// The first text fails to parse; the others parse, but not to a plain object. Either way the cache
// stays empty, and `set` overwrites the item.
test.each(['{', 'null', '5', '[1]'])('an unreadable item (%s) is replaced by the next value', (text) => {
  localStorage.setItem('cache', text);
  new LocalStorageService().set('flags', []);
  expect(read()).toEqual({ flags: [] });
});

test('a change made by another page is emitted', () => {
  const values = watch(new LocalStorageService(), 'viewMode');
  localStorage.setItem('cache', '{"viewMode":"agenda"}');
  // Dispatched by hand, because browsers don't send this event to the page that made the change.
  window.dispatchEvent(new StorageEvent('storage'));
  expect(values).toEqual([null, 'agenda']);
});

test('a value that cannot be stored is not emitted, but stored with the next one', () => {
  const service = new LocalStorageService();
  const values = watch(service, 'a');
  const write = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  service.set('a', 1);
  write.mockRestore();
  // Writes the whole cache, which still holds `a` from the failed attempt.
  service.set('b', 2);
  expect(values).toEqual([null]);
  expect(read()).toEqual({ a: 1, b: 2 });
});

test('flags are stored and emitted', () => {
  const service = new FlagsService(new LocalStorageService());
  const lists: unknown[] = [];
  service.flags.subscribe((list) => lists.push(list));
  service.set(EFlags.CALL_USED);
  expect(lists).toEqual([null, ['callUsed']]);
  // The new pair has only the item to read from. Its list is filled within the constructor, since
  // the stream emits on subscription.
  expect(new FlagsService(new LocalStorageService()).list).toEqual(['callUsed']);
});
