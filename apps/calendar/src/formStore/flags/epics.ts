/*
 * Connects the store with the flags service in both directions: the service's flags are copied to
 * the store, and a flag set by an action is written to the service.
 */
import { filter, map, tap } from 'rxjs';
import { isActionOf } from '../../utils/actions';
import { combineHandlers } from '../combineHandlers';
import type { StoreHandler } from '../StoreHandler';
import { flagsActionCreators } from './actions';

/**
 * Waits for no action; a missing list is stored as an empty one.
 */
const setFlagsStore: StoreHandler = (_actions, _states, { flagsService }) =>
  flagsService.flags.pipe(map((flags) => flagsActionCreators.setFlags(flags ?? [])));

const setFlag: StoreHandler = (actions, _states, { flagsService }) =>
  actions.pipe(
    filter(isActionOf(flagsActionCreators.setFlag)),
    tap(({ payload }) => flagsService.set(payload)),
    map(flagsActionCreators.setFlagsSuccess),
  );

export const flagsEpic = combineHandlers(setFlagsStore, setFlag);
