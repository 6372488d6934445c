import type { HostMessage, HostMessages, PlainHostMessage } from './HostMessages';
import {
  type BridgeListener,
  isLegacy,
  legacySubscribe,
  legacyUnsubscribe,
  sendLegacyBridge,
} from './legacyTransport';
import { maskMessage } from './maskMessage';
import { Queue } from './Queue';
import { type WebAppListener, webAppBridge } from './webApp';

/**
 * Sent without waiting for `allowSending`, because startup needs the responses: the stored cache, a token, and the
 * login without which the first screen can't be rendered.
 */
const methodsSendImmediately: readonly HostMessage[] = [
  'ReadData',
  'ReadDataV2',
  'RefreshOauthToken',
  'HandleAuthError',
];

/** If the host throws on one of these, `send` rethrows the error, because its callers handle it. */
const methodsThatThrow: readonly HostMessage[] = [
  ...methodsSendImmediately,
  'StoreData',
  'StoreDataV2',
  'ClearData',
];

const unsentQueue = new Queue<[method: HostMessage, params: unknown[]]>();
let canSendMessages = false;

const toJson = (value: unknown): string => {
  try {
    return JSON.stringify(value);
  } catch (error) {
    return `params parse error, ${error}`;
  }
};

/** The web-app transport only accepts a single record, so other parameters are wrapped in one. */
const toRequestParams = (params: unknown[]): Record<string, unknown> => {
  const [first] = params;
  const isRecord =
    params.length === 1 && typeof first === 'object' && first !== null && !Array.isArray(first);
  return isRecord ? { ...first } : { params };
};

/** Announces the next message in the host's log. Errors are caught, so that the message itself is still sent. */
const sendMirrorLine = (line: string): void => {
  try {
    if (isLegacy()) sendLegacyBridge('SendLog', line);
    else webAppBridge.send('SendLog', toRequestParams([line])).catch(() => {});
  } catch (error) {
    console.error(error);
  }
};

const reportFailure = (method: HostMessage, error: unknown): void =>
  console.error(`Bridge message ${method} failed`, error);

/** Only rethrows errors for `methodsThatThrow`: a host that can't hide its spinner must not crash the page. */
const callHost = (method: HostMessage, params: unknown[]): Promise<void> => {
  try {
    return sendLegacyBridge(method, ...params);
  } catch (error) {
    if (methodsThatThrow.includes(method)) throw error;
    reportFailure(method, error);
    return Promise.resolve();
  }
};

const deliver = (method: HostMessage, params: unknown[]): Promise<unknown> => {
  const isLogLine = method === 'SendLog';
  const maskedParams = maskMessage(method, params);
  if (!isLogLine) console.log(`Bridge event called: ${method}`, maskedParams);
  if (!isLogLine || isLegacy()) {
    sendMirrorLine(`Bridge event called ${method} with params: ${toJson(maskedParams)}`);
  }
  return isLegacy() ? callHost(method, params) : webAppBridge.send(method, toRequestParams(params));
};

/**
 * Sends a message to the host, or queues it until `allowSending` is called. If it is queued or sent through
 * `CalendarJsBridge`, the promise resolves immediately, even if delivery fails; only errors about storage, tokens and
 * the login are thrown. If it is sent through the web-app transport, the promise settles with the host's response.
 */
export const send = <Name extends HostMessage>(
  method: Name,
  ...params: HostMessages[Name]
): Promise<unknown> => {
  if (canSendMessages || methodsSendImmediately.includes(method)) return deliver(method, params);
  unsentQueue.add([method, params]);
  return Promise.resolve();
};

/** Catches errors, so that a failed message doesn't block the next ones. */
const deliverOrReport = async (method: HostMessage, params: unknown[]): Promise<void> => {
  try {
    await deliver(method, params);
  } catch (error) {
    reportFailure(method, error);
  }
};

/** Sends the given message, then all queued ones in order. From then on, messages are sent immediately. */
export const allowSending = (firstMethod?: PlainHostMessage): void => {
  canSendMessages = true;
  if (firstMethod) deliverOrReport(firstMethod, []);
  unsentQueue.forEach(([method, params]) => {
    deliverOrReport(method, params);
  });
};

/** @deprecated Does the opposite of its name: later messages are queued until `allowSending` is called. */
export const permitSending = (): void => {
  canSendMessages = false;
};

const webAppListeners = new WeakMap<BridgeListener, WebAppListener>();

/** The web-app transport also emits responses to requests as events. These are filtered out. */
const toWebAppListener =
  (listener: BridgeListener): WebAppListener =>
  ({ detail: { type, data } }) => {
    const isResponse = typeof data === 'object' && data !== null && 'request_id' in data;
    if (!isResponse) listener({ type, payload: data });
  };

/** Subscribes to all events of the host. Listeners select theirs by `type`. */
export const subscribe = (listener: BridgeListener): void => {
  if (isLegacy()) {
    legacySubscribe(listener);
    return;
  }
  const webAppListener = webAppListeners.get(listener) ?? toWebAppListener(listener);
  webAppListeners.set(listener, webAppListener);
  webAppBridge.subscribe(webAppListener);
};

export const unsubscribe = (listener: BridgeListener): void => {
  if (isLegacy()) {
    legacyUnsubscribe(listener);
    return;
  }
  const webAppListener = webAppListeners.get(listener);
  if (webAppListener) webAppBridge.unsubscribe(webAppListener);
};

export const supports = (method: HostMessage): boolean =>
  isLegacy() ? Boolean(globalThis.CalendarJsBridge?.[method]) : webAppBridge.supports(method);

export const supportsMethods = (methods: readonly HostMessage[]): boolean => methods.every(supports);
