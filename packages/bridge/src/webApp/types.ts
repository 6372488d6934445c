export type RequestParams = Record<string, unknown>;

export type SendFunction = (method: string, params?: RequestParams) => Promise<unknown>;

/** An event or a response from the host. The `data` of a response contains the `request_id` of its request. */
export interface WebAppEvent {
  detail: { type: string; data?: unknown };
}

export type WebAppListener = (event: WebAppEvent) => void;

export interface WebAppBridge {
  /** Resolves with the host's response or rejects with its error record. Stays pending if the host doesn't respond. */
  send: SendFunction;
  sendPromise: SendFunction;
  subscribe: (listener: WebAppListener) => void;
  unsubscribe: (listener: WebAppListener) => void;
  supports: (method: string) => boolean;
  isWebView: () => boolean;
}

/** The parts of the page's `window` that the bridge uses. */
export interface WebAppPage {
  AndroidBridge?: Record<string, ((request: string) => void) | undefined>;
  webkit?: { messageHandlers?: Record<string, { postMessage?(request: unknown): void } | undefined> };
  parent: { postMessage: (message: unknown, targetOrigin: string) => void };
  location: { search: string };
  addEventListener: (type: string, listener: (event: Event) => void) => void;
}
