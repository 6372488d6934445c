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

/** Ends when the script has run or failed. A file with another digest is not run. */
const runLibraryScript = (): Promise<void> =>
  new Promise((resolve) => {
    const script = document.createElement('script');
    script.integrity = settings.geoLibraryDigest;
    // Without it the page could not check, and would refuse, a file of another origin.
    script.crossOrigin = 'anonymous';
    script.src = settings.geoLibraryUrl;
    script.onload = () => resolve();
    script.onerror = () => {
      script.remove();
      resolve();
    };
    document.head.append(script);
  });

/** Loads the library in the background, unless the page brings it, and asks for it until it comes. */
export async function loadGeoLibrary(): Promise<void> {
  for (let pause = FIRST_PAUSE; !findGeoLibrary(); pause = Math.min(2 * pause, LONGEST_PAUSE)) {
    await runLibraryScript();
    if (!findGeoLibrary()) await new Promise((resolve) => setTimeout(resolve, pause));
  }
}
