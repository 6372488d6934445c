import { isPlovrekDisabledByBuild } from '../../utils/buildOptions';
import { getUrlParams } from '../../utils/urlParams';
import { OAuthApiService } from './OAuthApiService';
import { OauthTokenType } from './types';

/** Signs requests with the messenger's session ID if the URL contains one, otherwise with an OAuth token. */
export class KonvoOAuthApiService extends OAuthApiService {
  // `declare` keeps the field uninitialized. An initial value would overwrite what the base constructor has fetched.
  declare private plovrek: string | undefined;

  override async fetchToken(): Promise<void> {
    const { log } = this.loggerService;
    const plovrek = getUrlParams(window.location.href).plovrek || this.plovrek;
    if (plovrek && !isPlovrekDisabledByBuild()) {
      log.add(['konvo-use-plovrek-oauth']);
      this.plovrek = String(plovrek);
      this.accessToken = this.plovrek;
      this.tokenType = OauthTokenType.Konvo;
      return;
    }
    log.add(['konvo-use-base-oauth']);
    try {
      super.fetchToken();
      this.tokenType = OauthTokenType.Bearer;
    } catch (error) {
      log.add(['konvo-oauth-fail']);
      throw error;
    }
  }
}
