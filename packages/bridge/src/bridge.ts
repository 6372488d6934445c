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
 * The start waits for the answers to these: for the stored cache, for a token, and for the login without
 * which the first screen cannot be drawn.
 */
const methodsSendImmediately: readonly HostMessage[] = [
  'ReadData',
  'ReadDataV2',
  'RefreshOauthToken',
  'HandleAuthError',
];

/** Whoever sends these acts on an exception of the host. */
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

/** The web-app transport carries one record: positional values travel in a record of their own. */
const toRequestParams = (params: unknown[]): Record<string, unknown> => {
  const [first] = params;
  const isRecord =
    params.length === 1 && typeof first === 'object' && first !== null && !Array.isArray(first);
  return isRecord ? { ...first } : { params };
};

/** Tells the host's log which message follows. A failure here must not keep that message back. */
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

/** A host that fails to hide its spinner, say, must not take the page down. */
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
 * Sends a message to the host, or keeps it until `allowSending`. With the host's own methods the promise is
 * resolved at once, delivered or not; of their exceptions only those are thrown that concern storage, tokens and
 * the login. On the web-app transport the promise settles with the host's answer.
 */
export const send = <Name extends HostMessage>(
  method: Name,
  ...params: HostMessages[Name]
): Promise<unknown> => {
  if (canSendMessages || methodsSendImmediately.includes(method)) return deliver(method, params);
  unsentQueue.add([method, params]);
  return Promise.resolve();
};

/** One message that the host fails to take must not hold up those behind it. */
const deliverOrReport = async (method: HostMessage, params: unknown[]): Promise<void> => {
  try {
    await deliver(method, params);
  } catch (error) {
    reportFailure(method, error);
  }
};

/** Opens the way to the host: first the given message, then everything that waited, in its order. */
export const allowSending = (firstMethod?: PlainHostMessage): void => {
  canSendMessages = true;
  if (firstMethod) deliverOrReport(firstMethod, []);
  unsentQueue.forEach(([method, params]) => {
    deliverOrReport(method, params);
  });
};

/** Closes the way again; later messages wait. */
export const permitSending = (): void => {
  canSendMessages = false;
};

const webAppListeners = new WeakMap<BridgeListener, WebAppListener>();

/** That transport delivers answers to requests as events too; they are none of the client's. */
const toWebAppListener =
  (listener: BridgeListener): WebAppListener =>
  ({ detail: { type, data } }) => {
    const isAnswer = typeof data === 'object' && data !== null && 'request_id' in data;
    if (!isAnswer) listener({ type, payload: data });
  };

/** The listener hears every event of the host and picks its own by `type`. */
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
