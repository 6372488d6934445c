type EventsLoader = () => Promise<unknown>;

const loaders = new Set<EventsLoader>();

/** Whoever shows a range of events leaves the way to load it anew here, and takes it back with the answer. */
export function registerEventsLoader(load: EventsLoader): () => void {
  loaders.add(load);
  return () => {
    loaders.delete(load);
  };
}

/** Loads every range of events that is on screen. Resolves when all have settled, failed ones included. */
export async function reloadEvents(): Promise<void> {
  await Promise.allSettled([...loaders].map(async (load) => load()));
}
