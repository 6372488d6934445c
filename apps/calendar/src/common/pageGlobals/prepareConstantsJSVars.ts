import { settings } from '../../settings';
import { Source } from '../../utils/source';
import { getOauthApiBase } from './getOauthApiBase';

/**
 * The deployment's page globals, with defaults where they are missing. The web front end gets no defaults for the OAuth
 * addresses. The addresses of the messenger and the file cloud are written back to the page: other code reads them
 * there.
 */
export function prepareConstantsJSVars(source: unknown) {
  const isWeb = source === Source.WEB;
  window.KONVO_API_URL ||= settings.konvoApiUrl;
  window.KONVO_AVATAR_URL ||= settings.konvoAvatarUrl;
  window.CLOUD_URL ||= settings.cloudUrl;
  window.CLOUD_THUMB_URL ||= settings.cloudThumbUrl;
  return {
    oauthClientId: window.OAUTH_CLIENT_ID || settings.oauthClientId,
    oauthHost: window.OAUTH_HOST || (isWeb ? undefined : settings.oauthHost),
    oauthUrl: isWeb ? window.OAUTH_URL : getOauthApiBase(),
    konvoUrl: window.KONVO_API_URL,
  };
}
