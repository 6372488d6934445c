// Only Vite defines it. Other bundlers build front ends that use the form store without these settings.
const env = import.meta.env ?? {};

/** Values fixed when the client is built; the release detector compares `build` with the asset manifest. */
export const buildValues = {
  version: env.VITE_VERSION ?? '',
  build: env.VITE_PROJECT_BUILD ?? '',
  buildTime: Number(env.VITE_PROJECT_BUILD_TIME ?? 0),
  project: env.VITE_PROJECT ?? 'touch',
  gitBranch: env.VITE_CURRENT_GIT_BRANCH ?? '',
};

/** An option is on only when its value is the text "true". */
const isOn = (value: string | undefined): boolean => value === 'true';

export const isLoggerDisabledByBuild = (): boolean => isOn(env.VITE_LOGGER_DISABLED);
export const isCallsDisabledByBuild = (): boolean => isOn(env.VITE_DISABLE_CALLS);
/** Lets the user choose which service creates a call link. */
export const hasCallMethodsByBuild = (): boolean => isOn(env.VITE_ENABLE_CALL_METHODS);
export const isHolidayCalendarsDisabledByBuild = (): boolean => isOn(env.VITE_DISABLE_HOLIDAY_CALENDARS);
/** Hides the event templates in the agenda. */
export const isCreateEventSuggestionsDisabledByBuild = (): boolean =>
  isOn(env.VITE_DISABLE_CREATE_EVENT_SUGGESTIONS);
export const isTutorialDisabled = (): boolean => isOn(env.VITE_DISABLE_TUTORIAL);
export const isPlovrekDisabledByBuild = (): boolean => isOn(env.VITE_DISABLE_PLOVREK_AUTH);
export const isKonvoAvatarsEnabled = (): boolean =>
  isOn(env.VITE_ENABLE_KONVO_AVATARS) && !isPlovrekDisabledByBuild();
export const isExternalOauth = (): boolean => isOn(env.VITE_EXTERNAL_OAUTH);
export const isLandingForUnauth = (): boolean => isOn(env.VITE_LANDING_FOR_UNAUTH);
export const isDeployDev = (): boolean => isOn(env.VITE_DEPLOY_DEV);
