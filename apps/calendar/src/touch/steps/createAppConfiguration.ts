/*
 * Combines the default configuration with values derived from the launch parameters.
 */
import {
  type AppConfiguration,
  defaultAppConfiguration,
  getCallsApiType,
} from '../../services/appConfiguration';
import type { LaunchParams } from '../../utils/urlParams';

export function createAppConfiguration(launchParams: LaunchParams, source: string): AppConfiguration {
  // The defaults are spread first so that the values below override them.
  return {
    ...defaultAppConfiguration,
    source,
    callsApiType: getCallsApiType(launchParams, source),
    hasOrvelTeamsCallsGetParam: (launchParams.orvel_teams_calls ?? '') !== '',
  };
}
