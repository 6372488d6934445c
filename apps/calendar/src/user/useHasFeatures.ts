import { FeaturesQuery } from '@quillon/calendar-api';
import { features as featureRegistry } from 'feature-registry';
import type { Feature } from '../common/user/features';
import { useUser } from './useUser';

/** Returns whether the user has each of the features, in the order of `names`. */
export function useHasFeatures(names: readonly Feature[]) {
  const { user, loading, error } = useUser(FeaturesQuery);
  return {
    features: names.map((name) => user.features.includes(name) || featureRegistry.has(name)),
    featuresLoaded: !loading,
    featuresError: Boolean(error),
  };
}
