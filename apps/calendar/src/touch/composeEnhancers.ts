import { compose } from 'redux';

/** Lets a browser's store inspector in where there is one. */
export const composeEnhancers = window.__REDUX_DEVTOOLS_EXTENSION_COMPOSE__ ?? compose;
