/*
 * Sends method calls to the host as messages and matches its responses to them by request id.
 * `send` stores the callbacks of its promise and `transmit` picks the channel. Whatever the host
 * sends back, apart from the frame settings, goes through one emitter, which feeds both
 * `settleRequest` and the subscribers. Each bridge has its own counter, pending requests and frame
 * id.
 */
import { EventEmitter } from '../EventEmitter';
import { desktopMethods, supportedMethods } from './supportedMethods';
import type { RequestParams, SendFunction, WebAppBridge, WebAppEvent, WebAppPage } from './types';

interface PendingRequest {
  resolve: (response: unknown) => void;
  reject: (error: unknown) => void;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/**
 * Creates a bridge to the page's host: an Android interface object, iOS script message handlers or the parent window.
 * The kind of host is only detected once, on creation. Without a page, nothing is ever sent.
 */
export const createWebAppBridge = (version: string, page?: WebAppPage): WebAppBridge => {
  const isAndroid = Boolean(page?.AndroidBridge);
  // One particular handler marks the iOS app, so a page with only other handlers is treated as a
  // frame.
  const isIOS = Boolean(page?.webkit?.messageHandlers?.OrvelWebAppClose);
  const isBrowser = page !== undefined && !isAndroid && !isIOS;
  const isMobileWeb = isBrowser && /(^\?|&)orvel_platform=mobile_web(&|$)/.test(page.location.search);

  const events = new EventEmitter<{ event: [WebAppEvent] }>();
  // Keyed by the id as text, so a host may return the number 1 as "1".
  const pendingRequests = new Map<string, PendingRequest>();
  let lastRequestId = 0;
  // Undefined until the parent sends its settings.
  let webFrameId: unknown;

  // In a native app, a method that the host lacks is dropped silently, because the parent window
  // is only used when `isBrowser` is true.
  const transmit = (method: string, request: RequestParams): void => {
    if (page?.AndroidBridge?.[method]) {
      page.AndroidBridge[method](JSON.stringify(request));
      return;
    }
    const handler = page?.webkit?.messageHandlers?.[method];
    if (handler?.postMessage) {
      handler.postMessage(request);
      return;
    }
    if (isBrowser) {
      page.parent.postMessage(
        { handler: method, params: request, type: 'orvel-connect', webFrameId, connectVersion: version },
        '*',
      );
    }
  };

  const send: SendFunction = (method, params = {}) =>
    new Promise((resolve, reject) => {
      // A caller's own id is kept and doesn't advance the counter.
      const id = params.request_id ?? ++lastRequestId;
      // Stored before transmitting, so that a host that responds synchronously still finds the
      // request.
      pendingRequests.set(String(id), { resolve, reject });
      transmit(method, { ...params, request_id: id });
    });

  const settleRequest = ({ detail }: WebAppEvent): void => {
    // Events without a request id are not responses and only concern subscribers.
    if (!isRecord(detail?.data) || !detail.data.request_id) return;
    const { request_id: id, ...response } = detail.data;
    const request = pendingRequests.get(String(id));
    // Removed before settling, so a repeated response has no effect.
    pendingRequests.delete(String(id));
    if ('error_type' in response) request?.reject(response);
    else request?.resolve(response);
  };

  const receiveMessage = ({ source, data }: MessageEvent): void => {
    if (source !== page?.parent || !isRecord(data)) return;
    if (data.type === 'OrvelWebAppSettings') {
      webFrameId = data.frameId;
      return;
    }
    // Gives window messages the shape of native events, so that listeners needn't know the kind of
    // host.
    events.emit('event', {
      detail: { type: typeof data.type === 'string' ? data.type : '', data: data.data },
    });
  };

  events.on('event', settleRequest);
  if (isBrowser) page.addEventListener('message', (event) => receiveMessage(event as MessageEvent));
  else page?.addEventListener('OrvelWebAppEvent', (event) => events.emit('event', event as CustomEvent));

  return {
    send,
    sendPromise: send,
    subscribe: (listener) => events.on('event', listener),
    unsubscribe: (listener) => events.off('event', listener),
    supports: (method) => {
      if (isAndroid) return typeof page?.AndroidBridge?.[method] === 'function';
      if (isIOS) return typeof page?.webkit?.messageHandlers?.[method]?.postMessage === 'function';
      return (
        isBrowser && (supportedMethods.includes(method) || (!isMobileWeb && desktopMethods.includes(method)))
      );
    },
    isWebView: () => isAndroid || isIOS,
  };
};
