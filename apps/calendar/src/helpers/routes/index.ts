export { BridgeRoute } from './BridgeRoute';
export * from './bridgeRoutes';
export { getLastPathParam } from './getLastPathParam';
export { isFormOpen } from './isFormOpen';
export { TouchRoutes, touchRoutes } from './touchRoutes';
