import { Feature } from '../../common/user/features';
import { useHasFeatures } from '../../user/useHasFeatures';
import { isCallsDisabledByBuild } from '../../utils/buildOptions';

/** Whether events have a field for the call link. */
export const useHasCalls = (): boolean =>
  useHasFeatures([Feature.CALL]).features[0] === true && !isCallsDisabledByBuild();
