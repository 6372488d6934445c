import { useSyncExternalStore } from 'react';

const subscribe = (onChange: () => void) => {
  window.addEventListener('hashchange', onChange);
  return () => window.removeEventListener('hashchange', onChange);
};

const readHash = () => window.location.hash.slice(1);

/** State with one of `options`, kept in the URL hash so that a link opens the same view. Defaults to the first. */
export const useHashChoice = <T extends string>(name: string, options: readonly T[]) => {
  const params = new URLSearchParams(useSyncExternalStore(subscribe, readHash));
  const choice = options.find((option) => option === params.get(name)) ?? options[0]!;
  const choose = (option: T) => {
    const next = new URLSearchParams(readHash());
    next.set(name, option);
    window.location.hash = next.toString();
  };
  return [choice, choose] as const;
};
