/*
 * Creates the bridge that importers share when the module loads, or one without a page where
 * `window` doesn't exist.
 */
import { createWebAppBridge } from './createWebAppBridge';
import { installCustomEvent } from './installCustomEvent';

const page = typeof window === 'undefined' ? undefined : window;

if (page) installCustomEvent(page);

export const webAppBridge = createWebAppBridge('2.2.7', page);

export { applyMiddleware } from './applyMiddleware';
export type { WebAppBridge, WebAppEvent, WebAppListener } from './types';
