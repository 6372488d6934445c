import { combineEpics } from 'redux-observable';
import { catchError, defer, EMPTY } from 'rxjs';
import type { StoreHandler } from './StoreHandler';

/** Logs an error of a handler and stops only that handler, so that the others keep running. */
const isolateErrors =
  (handler: StoreHandler): StoreHandler =>
  (actions, states, dependencies) =>
    defer(() => handler(actions, states, dependencies)).pipe(
      catchError((error: unknown) => {
        dependencies.loggerService.log.error('store_handler_failed', error);
        return EMPTY;
      }),
    );

/** Combines several handlers into one. They receive each action in the given order. */
export const combineHandlers = (...handlers: StoreHandler[]): StoreHandler =>
  combineEpics(...handlers.map(isolateErrors));
