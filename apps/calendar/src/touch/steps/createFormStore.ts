/*
 * Builds a Redux store whose side effects run as redux-observable epics. The launch parameters
 * become a router object, which the epics receive as a dependency next to the common services. The
 * root epic and a forms epic that is loaded later run on the same middleware, so they share one
 * stream of actions and one state.
 */
import { applyMiddleware, createStore } from 'redux';
import { createEpicMiddleware } from 'redux-observable';
import { type AppState, appReducer } from '../../formStore/appReducer';
import { ExternalRouter } from '../../formStore/ExternalRouter';
import { createRootEpic } from '../../formStore/rootEpic';
import type { StoreAction } from '../../formStore/StoreAction';
import type { StoreDependencies } from '../../formStore/StoreDependencies';
import type { StoreHandler } from '../../formStore/StoreHandler';
import type { CommonServices } from '../../services/container';
import type { Source } from '../../utils/source';
import type { LaunchParams, UrlParam } from '../../utils/urlParams';
import { composeEnhancers } from '../composeEnhancers';
import { whenIdle } from '../whenIdle';

/**
 * A missing or empty parameter becomes undefined instead of the text "undefined".
 */
const toText = (param?: UrlParam) => (param ? String(param) : undefined);

/**
 * Creates the event form's store and starts its handlers. A front end that renders the store's forms passes
 * `formsEpic`, the handlers of these forms. Otherwise, they are loaded after the first screen.
 */
export function createFormStore(
  services: CommonServices,
  { source, sourceModule, theme }: LaunchParams,
  formsEpic?: StoreHandler,
) {
  const externalRouter = new ExternalRouter(
    toText(source) as Source | undefined,
    toText(sourceModule),
    toText(theme),
  );
  const middleware = createEpicMiddleware<StoreAction, StoreAction, AppState, StoreDependencies>({
    dependencies: { ...services, externalRouter },
  });
  const store = createStore(appReducer, composeEnhancers(applyMiddleware(middleware)));
  // `run` needs middleware that is already attached to a store, so it comes after `createStore`.
  middleware.run(createRootEpic(formsEpic));
  if (!formsEpic) {
    // An epic started this late gets no earlier actions, only the state they left.
    whenIdle(async () => middleware.run((await import('../../formStore/formsEpic')).formsEpic));
  }
  return store;
}

export type FormStore = ReturnType<typeof createFormStore>;
