export { BridgeRoute } from './BridgeRoute';
export * from './bridgeRoutes';
export { getLastPathParam } from './getLastPathParam';
export { TouchRoutes, touchRoutes } from './touchRoutes';
