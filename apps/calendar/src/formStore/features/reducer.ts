/*
 * Reduces the user's feature list to booleans, all of them recomputed from each list that arrives.
 */
import { Feature } from '../../common/user/features';
import { isActionOf } from '../../utils/actions';
import { isCallsDisabledByBuild } from '../../utils/buildOptions';
import type { StoreAction } from '../StoreAction';
import { setFeatures } from './actions';

export interface FeaturesState {
  isCallEnabled: boolean;
  isMarkSpamEnabled: boolean;
  /** Absent until the user's features are known. */
  isNewWebEnabled?: boolean;
}

/**
 * Until the first list arrives, calls count as enabled and marking spam as disabled.
 */
export const defaultFeaturesState: FeaturesState = { isCallEnabled: true, isMarkSpamEnabled: false };

export function features(state = defaultFeaturesState, action: StoreAction): FeaturesState {
  if (!isActionOf(setFeatures)(action)) return state;
  const has = (feature: Feature) => action.payload.includes(feature);
  // The build option can switch calls off, but can't grant them without the feature.
  return {
    isCallEnabled: has(Feature.CALL) && !isCallsDisabledByBuild(),
    isMarkSpamEnabled: has(Feature.SHOW_SPAM_BUTTON),
    isNewWebEnabled: has(Feature.NEW_WEB),
  };
}
