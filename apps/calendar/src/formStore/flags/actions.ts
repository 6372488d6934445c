import type { EFlags } from '../../services/EFlags';
import { createAction } from '../../utils/actions';

export enum EFlagsAction {
  SET_FLAG = '@flags/set',
  SET_FLAGS_STORE = '@flags/setStore',
  SET_FLAGS_STORE_SUCCESS = '@flags/setStoreSuccess',
}

export const flagsActionCreators = {
  /** Adds one flag to the stored ones. */
  setFlag: createAction(EFlagsAction.SET_FLAG, (flag: EFlags) => flag),
  /** Copies the flags from the device's storage to the store. */
  setFlags: createAction(EFlagsAction.SET_FLAGS_STORE, (flags: readonly EFlags[]) => flags),
  setFlagsSuccess: createAction(EFlagsAction.SET_FLAGS_STORE_SUCCESS),
};
