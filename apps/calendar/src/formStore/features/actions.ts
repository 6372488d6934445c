import { createAction } from '../../utils/actions';

export enum EFeaturesAction {
  GET_FEATURES = '@features/get',
  SET_FEATURES = '@features/set',
}

/** Subscribes the store to the user's feature list. */
export const getFeatures = createAction(EFeaturesAction.GET_FEATURES);
export const setFeatures = createAction(
  EFeaturesAction.SET_FEATURES,
  (features: readonly string[]) => features,
);
