import type * as Turf from '@turf/turf';
import { settings } from './settings';

type GeoLibrary = Pick<typeof Turf, 'lineString' | 'distance' | 'along' | 'circle'>;

declare global {
  interface Window {
    turf?: GeoLibrary;
  }
}

/** The geospatial library, undefined until the page has it. */
export const findGeoLibrary = (): GeoLibrary | undefined => window.turf;

/** Loads the library in the background, unless the page brings it. A file with another digest is not run. */
export function loadGeoLibrary(): void {
  if (findGeoLibrary()) return;
  const script = document.createElement('script');
  script.integrity = settings.geoLibraryDigest;
  // Without it the page could not check, and would refuse, a file of another origin.
  script.crossOrigin = 'anonymous';
  script.src = settings.geoLibraryUrl;
  document.head.append(script);
}
