/*
 * Runs the common services, the reducer and the root epic together on a fake network, and checks
 * that loading the calendars and the user makes the form's dependencies count as loaded.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { applyMiddleware, createStore } from 'redux';
import { createEpicMiddleware } from 'redux-observable';
import { of } from 'rxjs';
import { expect, test, vi } from 'vitest';
import type { OAuthService } from '../common/oauth/types';
import { defaultUser } from '../common/user/defaultUser';
import { initCommonServices } from '../services/container';
import { type AppState, appReducer } from './appReducer';
import { fetchCalendars } from './calendars/actions';
import { rootEpic } from './rootEpic';
import type { StoreAction } from './StoreAction';
import type { StoreDependencies } from './StoreDependencies';

test('the services work together with the form store', async () => {
  // Answers UserQuery with the default user and every other operation with an empty calendar list,
  // so the Apollo client needs no server.
  const link = new ApolloLink(({ operationName }) =>
    of({ data: operationName === 'UserQuery' ? { user: defaultUser } : { calendars: [] } }),
  );
  const loggerService = {
    send: vi.fn(),
    sendImmediately: vi.fn(),
    sendWithoutQueue: vi.fn(),
    log: { add: vi.fn(), error: vi.fn() },
  };
  const oauthApiService: OAuthService = {
    accessToken: null,
    getAuthorizationHeader: () => '',
    request: () => Promise.reject(new Error('no network')),
    fetchToken: async () => {},
    refreshToken: async () => {},
  };
  const services = initCommonServices({
    email: '',
    client: new ApolloClient({ link, cache: new InMemoryCache() }),
    loggerService,
    oauthApiService,
    source: 'touch',
    konvoOauthUrl: '',
  });
  const middleware = createEpicMiddleware<StoreAction, StoreAction, AppState, StoreDependencies>({
    dependencies: { ...services, externalRouter: { back: vi.fn() } },
  });
  const store = createStore(appReducer, applyMiddleware(middleware));
  // The epics must run before the first dispatch, because an action sent earlier would reach the
  // reducer but no handler.
  middleware.run(rootEpic);
  store.dispatch(fetchCalendars());
  await services.userService.fetch();
  await expect.poll(() => store.getState().editEventPage.isDependenciesLoaded).toBe(true);
  // combineHandlers catches a handler's error and only logs it, so a handler that failed could go
  // unnoticed without this check.
  expect(loggerService.log.error).not.toHaveBeenCalled();
});
