export { describeSubscription, type SubscriptionDescription } from './api/describeSubscription';
export { createServiceWorker } from './createServiceWorker';
export { PushAPIMode, PushMigrationType, type SWBoxOptions } from './options';
export type { HostMethods } from './projectMethods';
export type { PushFilter, RemoteSettings } from './RemoteSettings';
export { SWBoxImpl } from './SWBoxImpl';
export { hasServiceWorkerTag } from './storage/ModernStorage';
