export type RequestParams = Record<string, unknown>;

export type SendFunction = (method: string, params?: RequestParams) => Promise<unknown>;

/** Events and answers of the host; `data` of an answer holds the `request_id` of its request. */
export interface WebAppEvent {
  detail: { type: string; data?: unknown };
}

export type WebAppListener = (event: WebAppEvent) => void;

export interface WebAppBridge {
  /** Resolves with the host's answer, rejects with its error record; pending for as long as none comes. */
  send: SendFunction;
  sendPromise: SendFunction;
  subscribe: (listener: WebAppListener) => void;
  unsubscribe: (listener: WebAppListener) => void;
  supports: (method: string) => boolean;
  isWebView: () => boolean;
}

/** What the library needs of the page it runs in. */
export interface WebAppPage {
  AndroidBridge?: Record<string, ((request: string) => void) | undefined>;
  webkit?: { messageHandlers?: Record<string, { postMessage?(request: unknown): void } | undefined> };
  parent: { postMessage: (message: unknown, targetOrigin: string) => void };
  location: { search: string };
  addEventListener: (type: string, listener: (event: Event) => void) => void;
}
