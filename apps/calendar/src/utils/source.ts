import { buildValues, isPlovrekDisabledByBuild } from './buildOptions';
import { getUrlParams } from './urlParams';

/** Where the client was opened from: the launch parameter `source`. */
export enum Source {
  WEB = 'web',
  WEBVIEW = 'webview',
  SUPERAPP = 'superapp',
  OLD_TOUCH = 'old_touch',
  TOUCH = 'touch',
  NEW_WEB = 'new_web',
  KONVO_DESKTOP = 'konvo_desktop',
  KONVO_TOUCH = 'konvo',
}

/** The module of the host that the client was opened from. */
export enum SourceModule {
  Agenda = 'agenda',
}

export enum Platform {
  IOS = 'ios',
  ANDROID = 'android',
}

/** The front end that a build serves. */
export enum App {
  WEB = 'web',
  NEW_WEB = 'newWeb',
  TOUCH = 'touch',
  KONVO = 'konvo',
}

const WEBVIEWS: readonly unknown[] = [Source.WEBVIEW, Source.SUPERAPP, Source.KONVO_TOUCH];

export const isWebview = (source: unknown): boolean => WEBVIEWS.includes(source);
export const isOldWebview = (source: unknown): boolean => source === Source.WEBVIEW;
export const isSuperapp = (source: unknown): boolean => source === Source.SUPERAPP;
export const isOldTouch = (source: unknown): boolean => source === Source.OLD_TOUCH;
export const isTouch = (): boolean => buildValues.project === App.TOUCH;
export const isNewWeb = (): boolean => buildValues.project === App.NEW_WEB;
export const isKonvo = (source: unknown): boolean =>
  buildValues.project === App.KONVO || source === Source.KONVO_TOUCH || source === Source.KONVO_DESKTOP;
export const isKonvoTouch = (source: unknown): boolean => isTouch() && source === Source.KONVO_TOUCH;
export const isKonvoDesktop = (source: unknown): boolean =>
  buildValues.project === App.KONVO && source === Source.KONVO_DESKTOP;

const isPlatform = (platform: unknown, expected: Platform): boolean =>
  typeof platform === 'string' && platform.toLowerCase() === expected;

export const isAndroid = (platform: unknown): boolean => isPlatform(platform, Platform.ANDROID);
export const isIOS = (platform: unknown): boolean => isPlatform(platform, Platform.IOS);

/** Whether the current URL contains the messenger's session id and the build allows its use. */
export const isPlovrekAuthEnabled = (): boolean =>
  Boolean(getUrlParams(window.location.href).plovrek) && !isPlovrekDisabledByBuild();

/** The host's platform, spelled as in the current URL. */
export const getPlatform = (): string => String(getUrlParams(window.location.href).mp || Platform.ANDROID);
