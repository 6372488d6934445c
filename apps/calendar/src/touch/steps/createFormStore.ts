import { applyMiddleware, createStore } from 'redux';
import { createEpicMiddleware } from 'redux-observable';
import { type AppState, appReducer } from '../../formStore/appReducer';
import { ExternalRouter } from '../../formStore/ExternalRouter';
import { rootEpic } from '../../formStore/rootEpic';
import type { StoreAction } from '../../formStore/StoreAction';
import type { StoreDependencies } from '../../formStore/StoreDependencies';
import type { CommonServices } from '../../services/container';
import type { Source } from '../../utils/source';
import type { LaunchParams, UrlParam } from '../../utils/urlParams';
import { composeEnhancers } from '../composeEnhancers';

const toText = (param?: UrlParam) => (param ? String(param) : undefined);

/** Builds the event form's store; its handlers run before the first action is dispatched. */
export function createFormStore(services: CommonServices, { source, sourceModule, theme }: LaunchParams) {
  const externalRouter = new ExternalRouter(
    toText(source) as Source | undefined,
    toText(sourceModule),
    toText(theme),
  );
  const middleware = createEpicMiddleware<StoreAction, StoreAction, AppState, StoreDependencies>({
    dependencies: { ...services, externalRouter },
  });
  const store = createStore(appReducer, composeEnhancers(applyMiddleware(middleware)));
  middleware.run(rootEpic);
  return store;
}

export type FormStore = ReturnType<typeof createFormStore>;
