/** State that the page's reports share. */
export const pageState = {
  /** True once the application is ready, or the error that it failed to start with; false until then. */
  application: false as unknown,
  /** How often the page has been visible. */
  views: 0,
  /** Reports the traffic up to the moment when the application is ready. Set by `init`. */
  sendReadyTraffic: undefined as (() => void) | undefined,
};
