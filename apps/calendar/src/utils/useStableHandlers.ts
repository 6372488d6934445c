import { mapValues } from 'es-toolkit';
import { useState } from 'react';
import { useLatest } from './useLatest';

/** Handlers that stay the same for the component's whole life. Each call reaches the one of the latest drawing. */
export function useStableHandlers<Handlers extends Record<string, (...args: never[]) => unknown>>(
  handlers: Handlers,
): Handlers {
  const latest = useLatest(handlers);
  const [stable] = useState(() =>
    mapValues(
      handlers,
      (_, name) =>
        (...args: never[]) =>
          latest.current[name]?.(...args),
    ),
  );
  return stable as Handlers;
}
