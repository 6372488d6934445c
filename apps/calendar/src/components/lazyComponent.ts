import { type ComponentType, createElement, lazy, useState } from 'react';

type Module<Props> = { default: ComponentType<Props> };

/**
 * A component whose code loads when it is first drawn, or earlier by `preload`. Once its code is there it is drawn
 * at once, without the empty moment that every other lazy component has.
 */
export function lazyComponent<Props extends object>(load: () => Promise<Module<Props>>) {
  let loaded: ComponentType<Props> | undefined;
  let loading: Promise<Module<Props>> | undefined;

  const preload = () => {
    loading ??= load().then((module) => {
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
