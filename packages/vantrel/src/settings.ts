// Only Vite defines it. Other bundlers build host pages without these settings.
const env = import.meta.env ?? {};

// Read from `globalThis`, because a service worker has a location, but no `window`.
const origin = globalThis.location?.origin ?? '';

/** Settings of the deployment. The defaults point to the page's own origin. */
export const settings = {
  /** Base URL of the counter service, unless the page configures another one. */
  counterUrl: env.VITE_COUNTER_URL ?? `${origin}/counters`,
  /** Base URL of the analytics provider's tag, which is only loaded if there is a tracking id. */
  analyticsTagUrl: env.VITE_ANALYTICS_TAG_URL ?? origin,
};
