/*
 * Keeps from the flags whether a call was used; each list replaces the result, so one without that
 * flag resets it.
 */
import { EFlags } from '../../services/EFlags';
import { isActionOf } from '../../utils/actions';
import type { StoreAction } from '../StoreAction';
import { flagsActionCreators } from './actions';

export const defaultFlagsState = { isCallUsed: false };

export function flags(state = defaultFlagsState, action: StoreAction): typeof defaultFlagsState {
  return isActionOf(flagsActionCreators.setFlags)(action)
    ? { isCallUsed: action.payload.includes(EFlags.CALL_USED) }
    : state;
}
