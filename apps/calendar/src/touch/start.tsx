import { ApolloProvider } from '@apollo/client/react';
import { BridgeEventType } from '@quillon-core/bridge';
import { delay } from 'es-toolkit';
import { appReady } from 'keeper';
import { Provider as StoreProvider } from 'react-redux';
import { initClient } from '../common/graphql/initClient';
import { zelqCalendarTouchProjectDictionary } from '../common/logger/zelqProjects';
import { prepareConstantsJSVars } from '../common/pageGlobals/prepareConstantsJSVars';
import { AuthService } from '../common/session/AuthService';
import { getSdcPath } from '../common/session/getSdcPath';
import { jsonp } from '../common/session/jsonp';
import { getHiddenCalendars } from '../hooks/calendars/CalendarsHiddenService';
import { listenToHost } from '../hooks/useBridgeSubscription';
import { VantrelProvider } from '../hooks/useVantrel';
import { AppConfigurationProvider } from '../services/appConfiguration';
import { CommonServicesProvider, initCommonServices, OauthServiceProvider } from '../services/container';
import { BridgeThemeManager } from '../theme/BridgeThemeManager';
import { prepareCssVariables } from '../theme/setCssVariables';
import { Appearance } from '../utils/appearance';
import { enumMember } from '../utils/enumMember';
import { markFirstEntry } from '../utils/firstEntry';
import { Source } from '../utils/source';
import { urlParams } from '../utils/urlParams';
import { preloadPageAt } from './pages/touchPages';
import { PopupProvider } from './popups/PopupProvider';
import { chooseRoute, routeByUrlParams } from './routeByUrlParams';
import { createAppConfiguration } from './steps/createAppConfiguration';
import { createFormStore } from './steps/createFormStore';
import { createOauthApiService } from './steps/createOauthApiService';
import { followHostNavigation } from './steps/followHostNavigation';
import { initCoreServices } from './steps/initCoreServices';
import { loadFormData } from './steps/loadFormData';
import { loadUser } from './steps/loadUser';
import { logWindowErrors } from './steps/logWindowErrors';
import { refresh, refreshWhenOnline } from './steps/refresh';
import { renderNow } from './steps/renderNow';
import { Touch } from './Touch';
import { whenIdle } from './whenIdle';

const SDC_TIMEOUT = 10_000;
/** Extra time that the first render waits for the hidden calendars, in ms. Hosts may take seconds to return them. */
const HIDDEN_CALENDARS_TIMEOUT = 100;
/** Time reserved for painting the first frame, in ms. */
const TIME_TO_PAINT = 100;

/**
 * Starts the client. Hosts rely on the order of these steps. Waits only for data stored on the phone; later requests
 * run in parallel with the first render.
 */
export async function start(): Promise<void> {
  const source = String(urlParams.source || Source.TOUCH);
  const email = window.CURRENT_USER?.email ?? '';
  markFirstEntry();
  preloadPageAt(chooseRoute(urlParams) ?? window.location.pathname);

  const auth = new AuthService(jsonp, getSdcPath(), SDC_TIMEOUT);
  const constants = prepareConstantsJSVars(source);
  const { loggerService, transportService } = initCoreServices({
    email,
    source,
    loggerParams: {
      projectName: 'calendar_touch',
      consoleLogging: true,
      zelqProjectId: zelqCalendarTouchProjectDictionary[source as Source],
    },
  });
  let fetchFirstToken = () => {};
  const oauthApiService = createOauthApiService({
    source,
    constants,
    loggerService,
    transportService,
    schedule: (fetchToken) => {
      fetchFirstToken = fetchToken;
    },
  });
  loggerService.log.add(['urlParams', urlParams]);

  // Read in parallel with the stored events, which otherwise wouldn't appear until the second render.
  const hiddenCalendarsPromise = getHiddenCalendars(loggerService);
  const clientPromise = initClient({
    source,
    auth,
    transport: transportService,
    oauth: oauthApiService,
    logger: loggerService,
  });
  let appearance = enumMember(Appearance, urlParams.theme) ?? Appearance.LIGHT;
  // Some hosts set the theme as soon as the page has loaded, which is before the first render.
  listenToHost(BridgeEventType.SetTheme, (payload) => {
    appearance = enumMember(Appearance, payload) ?? appearance;
  });
  prepareCssVariables(appearance);
  const client = await clientPromise;
  await Promise.race([hiddenCalendarsPromise, delay(HIDDEN_CALENDARS_TIMEOUT)]);

  const commonServices = initCommonServices({
    email,
    client,
    loggerService,
    oauthApiService,
    source,
    konvoOauthUrl: constants.konvoUrl,
  });
  const { featuresService, userService } = commonServices;
  // In this order, the queued counters are sent before the user's e-mail is added to all counters.
  loggerService.setFeaturesService(featuresService);
  loggerService.setUserService(userService);
  logWindowErrors(loggerService);

  const store = createFormStore(commonServices, urlParams);
  loadUser(userService, loggerService, () => {
    loadFormData(store);
    refresh();
  });

  followHostNavigation(urlParams);
  refreshWhenOnline();
  routeByUrlParams(urlParams, loggerService);

  const appConfiguration = createAppConfiguration(urlParams, source);
  try {
    renderNow(
      <VantrelProvider value={loggerService}>
        <BridgeThemeManager appearance={appearance} viewport="touch">
          <AppConfigurationProvider appConfiguration={appConfiguration}>
            <CommonServicesProvider commonServices={commonServices}>
              <OauthServiceProvider value={oauthApiService}>
                <PopupProvider backdrop={false}>
                  <ApolloProvider client={client}>
                    <StoreProvider store={store}>
                      <Touch />
                    </StoreProvider>
                  </ApolloProvider>
                </PopupProvider>
              </OauthServiceProvider>
            </CommonServicesProvider>
          </AppConfigurationProvider>
        </BridgeThemeManager>
      </VantrelProvider>,
      // A stored cache that can't be rendered would break every later start as well.
      () => client.cache.reset(),
    );
    appReady();
  } catch (error) {
    appReady(error);
  }
  // Earlier, these requests would be queued before those for the first events, or delay the first frame.
  whenIdle(() => {
    loadFormData(store);
    fetchFirstToken();
  }, TIME_TO_PAINT);
}
