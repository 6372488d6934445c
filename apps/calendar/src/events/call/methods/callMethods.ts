import { features } from 'feature-registry';
import { Feature } from '../../../common/user/features';
import type { AppConfiguration } from '../../../services/appConfiguration';
import { isNewWeb } from '../../../utils/source';

/** The services that create call links. The values are stored on users' devices. */
export enum CallCreationMethod {
  ORVEL = 'orvel',
  ORVEL_TEAMS = 'orvel_teams',
  QUILLON = 'quillon',
}

/** In the order in which the menu lists them. */
const METHOD_OPTIONS = [
  { value: CallCreationMethod.ORVEL_TEAMS, text: 'Orvel Teams' },
  { value: CallCreationMethod.ORVEL, text: 'Orvel Звонки' },
  { value: CallCreationMethod.QUILLON, text: 'Видеозвонки Quillon' },
];

export type MethodOption = (typeof METHOD_OPTIONS)[number];

/** Returns the methods that are available to the user on this page. There is always at least one. */
export function getMethodOptions({
  hasOrvelTeamsCallsGetParam,
}: Pick<AppConfiguration, 'hasOrvelTeamsCallsGetParam'>): MethodOption[] {
  const hasFeature = (name: Feature) => features.getAsBoolean(name);
  const isAvailable = {
    [CallCreationMethod.QUILLON]: !hasOrvelTeamsCallsGetParam,
    [CallCreationMethod.ORVEL]:
      isNewWeb() &&
      Boolean(window.Orvel) &&
      hasFeature(Feature.ORVEL_CALLS) &&
      hasFeature(Feature.ORVEL_CALLS_SUPPORTED),
    [CallCreationMethod.ORVEL_TEAMS]: hasOrvelTeamsCallsGetParam || hasFeature(Feature.ORVEL_TEAMS_CALLS),
  };
  return METHOD_OPTIONS.filter(({ value }) => isAvailable[value]);
}
