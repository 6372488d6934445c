import type { SendFunction, WebAppBridge } from './types';

type Middleware = (bridge: Pick<WebAppBridge, 'send' | 'subscribe'>) => (next: SendFunction) => SendFunction;

/**
 * Wraps the `send` of a bridge; the first middleware is the outermost. What a middleware sends through the
 * bridge that it is given passes no middleware. Empty arguments count as not given.
 */
export const applyMiddleware =
  (...middlewares: (Middleware | null | undefined)[]) =>
  (bridge: WebAppBridge): WebAppBridge => {
    const wrappers = middlewares.filter((middleware) => typeof middleware === 'function');
    if (wrappers.length === 0) return bridge;

    const access = { subscribe: bridge.subscribe, send: bridge.send };
    const send = wrappers
      .map((middleware) => middleware(access))
      .reduceRight((next, wrap) => wrap(next), bridge.send);
    return { ...bridge, send };
  };
