import { supports } from '@quillon-core/bridge';
import { isWebview } from '../../utils/source';

/**
 * Whether the page runs in a host app that can restore a lost login. `source` alone isn't enough: the client's own
 * URLs contain `source=superapp` by default, even when they are opened or reloaded in a browser.
 */
export const hasHost = (source: unknown): boolean => isWebview(source) && supports('HandleAuthError');
