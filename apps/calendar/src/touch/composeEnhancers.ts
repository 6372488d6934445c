import { compose } from 'redux';

/** Connects the store to the Redux DevTools if the browser has them. */
export const composeEnhancers = window.__REDUX_DEVTOOLS_EXTENSION_COMPOSE__ ?? compose;
