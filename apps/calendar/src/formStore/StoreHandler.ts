import type { Epic } from 'redux-observable';
import type { AppState } from './appReducer';
import type { StoreAction } from './StoreAction';
import type { StoreDependencies } from './StoreDependencies';

/**
 * An epic, which turns the stream of actions into further actions and can use the services. In `states.value`, the
 * action that the handler has just received is already applied. Later actions may not be applied yet.
 */
export type StoreHandler = Epic<StoreAction, StoreAction, AppState, StoreDependencies>;
