import { mapValues } from 'es-toolkit';
import { useState } from 'react';
import { useLatest } from './useLatest';

/** Returns handlers that never change. Each one calls the handler of the latest render. */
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
