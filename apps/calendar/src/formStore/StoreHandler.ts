import type { Epic } from 'redux-observable';
import type { AppState } from './appReducer';
import type { StoreAction } from './StoreAction';
import type { StoreDependencies } from './StoreDependencies';

/**
 * Turns the stream of actions into further actions, with the services at hand. `states.value` is the state as of
 * the action that the handler has just received.
 */
export type StoreHandler = Epic<StoreAction, StoreAction, AppState, StoreDependencies>;
