import { supports } from '@quillon-core/bridge';
import { isWebview } from '../../utils/source';

/**
 * Whether a host app shows the page, and can bring a lost login back. Addresses name a web view by default, so one opened
 * or reloaded in a browser may have no host.
 */
export const hasHost = (source: unknown): boolean => isWebview(source) && supports('HandleAuthError');
