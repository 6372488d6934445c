import { combineEpics } from 'redux-observable';
import { catchError, defer, EMPTY } from 'rxjs';
import type { StoreHandler } from './StoreHandler';

/** A handler that fails is logged and stops alone, so that the others go on. */
const stopAlone =
  (handler: StoreHandler): StoreHandler =>
  (actions, states, dependencies) =>
    defer(() => handler(actions, states, dependencies)).pipe(
      catchError((error: unknown) => {
        dependencies.loggerService.log.error('store_handler_failed', error);
        return EMPTY;
      }),
    );

/** One handler of several; they receive each action in the given order. */
export const combineHandlers = (...handlers: StoreHandler[]): StoreHandler =>
  combineEpics(...handlers.map(stopAlone));
