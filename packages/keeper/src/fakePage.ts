/*
 * Stubs the browser globals for tests in Node.js and lets them step through time by hand. The
 * clock stands still until a test sets `now` on the page; `performance.now` and the time stamps of
 * dispatched events read it. Performance entries are routed by type to a running observer, so one
 * must be observing before `measure` or `record` has an effect. `watchGroups` sees only groups
 * that end after it has resolved.
 */
import { vi } from 'vitest';
import type { TimingEntry } from './timing/types';

type Entry = Record<string, unknown>;

class FakeObserver {
  static supportedEntryTypes = [
    'paint',
    'longtask',
    'first-input',
    'largest-contentful-paint',
    'layout-shift',
  ];
  /**
   * Holds one observer per type for all instances, so a second `observe` of a type replaces the
   * first.
   */
  static running = new Map<string, FakeObserver>();
  pending: Entry[] = [];
  constructor(private deliver: (list: { getEntries: () => Entry[] }) => void) {}
  observe({ type }: { type: string }): void {
    FakeObserver.running.set(type, this);
  }
  disconnect(): void {
    for (const [type, observer] of FakeObserver.running) {
      // One observer can be registered under several types, so the loop goes on after a match. A
      // Map allows deletion while it is iterated.
      if (observer === this) FakeObserver.running.delete(type);
    }
  }
  takeRecords(): Entry[] {
    // Empties the queue and returns what was in it, so a second call returns an empty list.
    return this.pending.splice(0);
  }
  send(entry: Entry): void {
    this.deliver({ getEntries: () => [entry] });
  }
}

/** Fakes a browser page in Node.js. Tests control its clock, visibility and performance entries. */
export const createFakePage = (visibilityState = 'visible') => {
  const events = new EventTarget();
  const document = { visibilityState, hidden: visibilityState === 'hidden' };
  // The page exposes this same object, so fields that a test sets later show up in
  // `getEntriesByType`.
  const navigation: Entry = {};
  const page = { now: 0, navigation };
  // The map is static and would otherwise still hold the observers of an earlier page.
  FakeObserver.running.clear();

  vi.stubGlobal('document', document);
  vi.stubGlobal('location', { host: 'calendar.example', href: 'https://calendar.example/' });
  vi.stubGlobal('addEventListener', events.addEventListener.bind(events));
  vi.stubGlobal('PerformanceObserver', FakeObserver);
  vi.stubGlobal('performance', {
    now: () => page.now,
    getEntriesByType: (type: string) => (type === 'navigation' ? [navigation] : []),
    clearResourceTimings: () => {},
  });

  const dispatch = (type: string, fields: object = {}): void => {
    const event = new Event(type);
    for (const [name, value] of Object.entries({ timeStamp: page.now, ...fields })) {
      // `timeStamp` is a read-only accessor of `Event`, so an own property has to shadow it.
      Object.defineProperty(event, name, { value });
    }
    events.dispatchEvent(event);
  };

  // Extends `page` itself and not a copy, so that setting `now` on the result moves the stubbed
  // clock.
  return Object.assign(page, {
    dispatch,
    setVisibility: (state: 'visible' | 'hidden'): void => {
      // Both fields change before the event is sent, so listeners already see the new state.
      Object.assign(document, { visibilityState: state, hidden: state === 'hidden' });
      dispatch('visibilitychange');
    },
    /** Delivers a performance entry to the observer of its type, if there is one. */
    measure: (type: string, entry: Entry): void => FakeObserver.running.get(type)?.send(entry),
    /** Queues a performance entry that is delivered only through `takeRecords`. */
    record: (type: string, entry: Entry) => FakeObserver.running.get(type)?.pending.push(entry),
  });
};

export type FakePage = ReturnType<typeof createFakePage>;

export interface SeenGroup {
  name: string;
  total: number;
  metrics: Record<string, number>;
}

/** Returns a live list with a summary of every finished group in the shared timing tree. */
export const watchGroups = async (): Promise<SeenGroup[]> => {
  const { system } = await import('./timing/system');
  const groups: SeenGroup[] = [];
  // Start 0 and end 3001 give 3001; a missing end counts as 0.
  const getValue = ({ start, end }: TimingEntry) => (end ?? 0) - start;
  system.addons.push({
    start: () => {},
    end: (entry) => {
      // Entries without children are single timings and are skipped.
      if (!('entries' in entry)) return;
      // If children share a name, the last one wins.
      const metrics = Object.fromEntries(entry.entries.map((child) => [child.name, getValue(child)]));
      groups.push({ name: entry.name, total: getValue(entry), metrics });
    },
  });
  return groups;
};
