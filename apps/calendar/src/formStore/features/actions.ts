import { createAction } from '../../utils/actions';

export enum EFeaturesAction {
  GET_FEATURES = '@features/get',
  SET_FEATURES = '@features/set',
}

/** Begins to follow the user's feature list. */
export const getFeatures = createAction(EFeaturesAction.GET_FEATURES);
export const setFeatures = createAction(
  EFeaturesAction.SET_FEATURES,
  (features: readonly string[]) => features,
);
