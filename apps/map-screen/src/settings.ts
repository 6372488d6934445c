const env = import.meta.env;

/** Settings that a deployment can override. */
export const settings = {
  /** URL of the geospatial library's browser build, loaded only if the page doesn't already have the library. */
  geoLibraryUrl: env.VITE_GEO_LIBRARY_URL ?? '/map/turf.min.js',
  /** Expected digest of that file, as in an `integrity` attribute. Defaults to that of the installed library. */
  geoLibraryDigest: env.VITE_GEO_LIBRARY_DIGEST ?? '',
};
