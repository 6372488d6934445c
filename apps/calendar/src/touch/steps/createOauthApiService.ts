import type { LoggerService } from '../../common/logger/LoggerService';
import { BridgeOAuthApiService } from '../../common/oauth/BridgeOAuthApiService';
import { OAuthApiService } from '../../common/oauth/OAuthApiService';
import { type OAuthService, OauthTokenType } from '../../common/oauth/types';
import type { prepareConstantsJSVars } from '../../common/pageGlobals/prepareConstantsJSVars';
import type { TransportService } from '../../common/transport/TransportService';
import { isExternalOauth } from '../../utils/buildOptions';
import { isKonvo } from '../../utils/source';

interface OauthApiServiceOptions {
  source: string;
  constants: ReturnType<typeof prepareConstantsJSVars>;
  loggerService: LoggerService;
  transportService: TransportService;
  /** Defers fetching the first token from the OAuth server, because this loads a hidden frame. */
  schedule: (fetchToken: () => void) => void;
}

/** Returns a service that gets the page's token from the host, if the host provides one, or from the OAuth server. */
export function createOauthApiService(options: OauthApiServiceOptions): OAuthService {
  const { source, constants, loggerService, transportService, schedule } = options;
  const { oauthClientId, oauthHost, oauthUrl = '', konvoUrl } = constants;
  const isMessenger = isKonvo(source);

  if (isExternalOauth() || isMessenger) {
    return new BridgeOAuthApiService({
      transportService,
      loggerService,
      tokenType: isMessenger ? OauthTokenType.Konvo : OauthTokenType.Bearer,
      oauthUrl: isMessenger ? konvoUrl : oauthUrl,
    });
  }
  return new OAuthApiService({
    transportService,
    loggerService,
    oauthClientId,
    oauthHost,
    oauthUrl,
    schedule,
  });
}
