/*
 * Answers a feature request by subscribing to the service's list and storing each emission; a
 * repeated request replaces the earlier subscription.
 */
import { filter, map, switchMap } from 'rxjs';
import { isActionOf } from '../../utils/actions';
import type { StoreHandler } from '../StoreHandler';
import { getFeatures, setFeatures } from './actions';

export const featuresEpic: StoreHandler = (actions, _states, { featuresService }) =>
  actions.pipe(
    filter(isActionOf(getFeatures)),
    switchMap(() => featuresService.features),
    map(setFeatures),
  );
