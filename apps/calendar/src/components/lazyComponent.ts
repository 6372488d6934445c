import { type ComponentType, createElement, lazy, useState } from 'react';

type Module<Props> = { default: ComponentType<Props> };

/**
 * Like `React.lazy`, but the code can be loaded early with `preload`. Once it is loaded, the component renders
 * immediately instead of suspending first.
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
  const SuspendingComponent = lazy(preload);

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each component, when a module loads
  function LazyComponent(props: Props) {
    const [Component] = useState<ComponentType<Props>>(() => loaded ?? SuspendingComponent);
    return createElement(Component, props);
  }
  return Object.assign(LazyComponent, { preload });
}
