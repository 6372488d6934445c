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

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 60_000;

/** Resolves when the script has run or failed to load. The browser doesn't run a file with a different digest. */
const runLibraryScript = (): Promise<void> =>
  new Promise((resolve) => {
    const script = document.createElement('script');
    script.integrity = settings.geoLibraryDigest;
    // Required for `integrity` on other origins: browsers block a file that they can't check.
    script.crossOrigin = 'anonymous';
    script.src = settings.geoLibraryUrl;
    script.onload = () => resolve();
    script.onerror = () => {
      script.remove();
      resolve();
    };
    document.head.append(script);
  });

/** Loads the geospatial library in the background, unless the page already has it. Retries until it has loaded. */
export async function loadGeoLibrary(): Promise<void> {
  for (let pause = FIRST_PAUSE; !findGeoLibrary(); pause = Math.min(2 * pause, LONGEST_PAUSE)) {
    await runLibraryScript();
    if (!findGeoLibrary()) await new Promise((resolve) => setTimeout(resolve, pause));
  }
}
