type EventsLoader = () => Promise<unknown>;

const loaders = new Set<EventsLoader>();

/** Registers a visible range to be reloaded by `reloadEvents`. Returns the function that unregisters it. */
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
