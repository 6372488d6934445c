/*
 * Holds the settings that vary with the host of the client and hands them to components through a
 * React context. The defaults are computed once, when the module loads, from `window`, `settings`
 * and touch detection. A provider replaces them as a whole, without merging; where none is above a
 * component, the hook returns the defaults.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { settings } from '../settings';
import { isKonvo, isTouch, Source } from '../utils/source';
import type { LaunchParams } from '../utils/urlParams';

/** The service that creates the call links of events. */
export enum CallsApiType {
  /** The call-room service. */
  QuillonCalls = 0,
  /** The calendar's own back end. */
  GqlCalls = 1,
}

export interface AppConfiguration {
  composeEndpoint: string;
  isWindows: boolean;
  useNativeSelect: boolean;
  useNativeDatePicker: boolean;
  callsApiType: CallsApiType;
  strings: { form: { title: string; reminders: { forTime: string; forText: string } } };
  /** Where the client was opened from: the launch parameter `source`. */
  source: string;
  ecosystemHostnames: {
    /** Host of the mail web client, without scheme. */
    EMAIL_HOST: string;
    MAIL_URL: string;
    CALENDAR_URL: string;
    ORVEL_ECOSYSTEM_URL: string;
  };
  /**
   * Absent from the defaults, so readers must handle undefined.
   */
  platform?: string;
  hasOrvelTeamsCallsGetParam: boolean;
}

/**
 * Needs `window` at import time. An empty `window.EMAIL_URL` counts as unset, because `||` then
 * falls back to `settings.mailHost`.
 */
export const defaultAppConfiguration: AppConfiguration = {
  composeEndpoint: 'compose',
  isWindows: window.navigator.platform.includes('Win'),
  useNativeSelect: isTouch(),
  useNativeDatePicker: isTouch(),
  callsApiType: CallsApiType.QuillonCalls,
  strings: { form: { title: 'Добавьте название', reminders: { forTime: '', forText: '' } } },
  source: Source.SUPERAPP,
  ecosystemHostnames: {
    EMAIL_HOST: window.EMAIL_URL || settings.mailHost,
    MAIL_URL: settings.mailUrl,
    CALENDAR_URL: settings.calendarUrl,
    ORVEL_ECOSYSTEM_URL: settings.ecosystemUrl,
  },
  hasOrvelTeamsCallsGetParam: false,
};

/**
 * Either condition alone is enough for the back end: the launch parameter, or a source that
 * `isKonvo` accepts. With neither, the result is the same as in the defaults.
 */
export const getCallsApiType = (launchParams: LaunchParams, source: string): CallsApiType =>
  launchParams.orvel_teams_calls || isKonvo(source) ? CallsApiType.GqlCalls : CallsApiType.QuillonCalls;

export const AppConfigurationContext = createContext(defaultAppConfiguration);

interface AppConfigurationProviderProps {
  appConfiguration: AppConfiguration;
  children: ReactNode;
}

/**
 * Pass a stable object, because a new one on each render makes the components that read the
 * context render again.
 */
export const AppConfigurationProvider = ({ appConfiguration, children }: AppConfigurationProviderProps) => (
  <AppConfigurationContext value={appConfiguration}>{children}</AppConfigurationContext>
);

export const useAppConfiguration = (): AppConfiguration => useContext(AppConfigurationContext);
