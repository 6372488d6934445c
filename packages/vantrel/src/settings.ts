const env = import.meta.env;

// A service worker has an address too, but no window.
const origin = globalThis.location?.origin ?? '';

/** What a deployment decides. The defaults lead to the page's own origin. */
export const settings = {
  /** Base of the counter service, until the page configures one. */
  counterUrl: env.VITE_COUNTER_URL ?? `${origin}/counters`,
  /** Where the analytics provider's tag comes from; only asked when a tracking id is known. */
  analyticsTagUrl: env.VITE_ANALYTICS_TAG_URL ?? origin,
};
