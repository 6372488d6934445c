import { type HostMessage, supports } from '@quillon-core/bridge';
import { isWebview } from '../../utils/source';

/** A host app may handle only some messages, but every host handles at least one of these. */
const HOST_MESSAGES: readonly HostMessage[] = [
  'onAppLoaded',
  'HideSpinner',
  'onRouteChange',
  'HandleAuthError',
];

/**
 * Whether the page runs in a host app. `source` alone isn't enough: the client's own URLs contain `source=superapp` by
 * default, even when they are opened or reloaded in a browser.
 */
export const hasHost = (source: unknown): boolean => isWebview(source) && HOST_MESSAGES.some(supports);

/** Whether the host app can restore a lost login. */
export const canHostLogIn = (source: unknown): boolean => isWebview(source) && supports('HandleAuthError');
