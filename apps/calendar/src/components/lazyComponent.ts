import { type ComponentType, createElement, lazy, useState } from 'react';

type Module<Props> = { default: ComponentType<Props> };

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 16_000;

/** Phones are offline for a moment again and again: what could not be loaded is asked for until it comes. */
async function loadPatiently<Result>(load: () => Promise<Result>): Promise<Result> {
  for (let pause = FIRST_PAUSE; ; pause = Math.min(2 * pause, LONGEST_PAUSE)) {
    try {
      return await load();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
}

/**
 * A component whose code loads when it is first drawn, or earlier by `preload`. Once its code is there it is drawn
 * at once, without the empty moment that every other lazy component has.
 */
export function lazyComponent<Props extends object>(load: () => Promise<Module<Props>>) {
  let loaded: ComponentType<Props> | undefined;
  let loading: Promise<Module<Props>> | undefined;

  const preload = () => {
    loading ??= loadPatiently(load).then((module) => {
      loaded = module.default;
      return module;
    });
    return loading;
  };
  const Later = lazy(preload);

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each component, when a module loads
  function LazyComponent(props: Props) {
    const [Shown] = useState<ComponentType<Props>>(() => loaded ?? Later);
    return createElement(Shown, props);
  }
  return Object.assign(LazyComponent, { preload });
}
