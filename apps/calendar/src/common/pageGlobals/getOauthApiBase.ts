import { settings } from '../../settings';

/** The base address of the APIs that take an OAuth token. */
export const getOauthApiBase = (): string => window.OAUTH_URL || settings.oauthUrl;
