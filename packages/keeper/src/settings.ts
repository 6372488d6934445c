// Only Vite defines it. Other bundlers build host pages without these settings.
const env = import.meta.env ?? {};

/** The product's own hosts and paths, by which traffic metrics classify URLs. An empty one matches nothing. */
export const settings = {
  /** Path segment of the older web front end's static files. */
  legacyStaticSegment: env.VITE_TRAFFIC_LEGACY_SEGMENT ?? 'lustrin',
  staticDomain: env.VITE_TRAFFIC_STATIC_DOMAIN ?? 'imgs.quillon.example',
  avatarDomain: env.VITE_TRAFFIC_AVATAR_DOMAIN ?? 'glimmet.quillon.example',
  mainDomain: env.VITE_TRAFFIC_MAIN_DOMAIN ?? 'quillon.example',
  /** Beginning of the page-counter service's host name. */
  pageCounterHost: env.VITE_TRAFFIC_PAGE_COUNTER_HOST ?? 'zelq.',
};
