const env = import.meta.env;

/** What a deployment decides. */
export const settings = {
  /** Browser file of the geospatial library, fetched when the page does not bring the library itself. */
  geoLibraryUrl: env.VITE_GEO_LIBRARY_URL ?? '/map/turf.min.js',
  /** Expected digest of that file, as an `integrity` attribute holds it. The build fills in that of its own copy. */
  geoLibraryDigest: env.VITE_GEO_LIBRARY_DIGEST ?? '',
};
