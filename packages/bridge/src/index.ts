export { BridgeEventType } from './BridgeEventType';
export {
  allowSending,
  permitSending,
  send,
  subscribe,
  supports,
  supportsMethods,
  unsubscribe,
} from './bridge';
export type { HostMessage, HostMessages } from './HostMessages';
export { type BridgeEvent, type BridgeListener, legacyInitialize } from './legacyTransport';
export {
  BridgeStorageMethods,
  BridgeStorageMethodsV2,
  isStorageSupports,
  Storage,
  StorageEvent,
} from './storage/BridgeStorage';
export { createStorage, getNumberFromStorage, getStorage } from './storage/getStorage';
export type { KeyValueStorage } from './storage/KeyValueStorage';
export { applyMiddleware, webAppBridge } from './webApp';
