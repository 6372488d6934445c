import type { SendFunction, WebAppBridge } from './types';

type Middleware = (bridge: Pick<WebAppBridge, 'send' | 'subscribe'>) => (next: SendFunction) => SendFunction;

/**
 * Wraps a bridge's `send` in middlewares, the first one being the outermost. Messages that a middleware sends through
 * the bridge it receives bypass all middlewares. Null and undefined arguments are ignored.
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
