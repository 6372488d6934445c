/** The Earth's circumference at the equator. */
const EARTH = 40075017;

/** Ground metres per pixel at a latitude in degrees: the whole world is 512 pixels wide at zoom 0. */
export const metersPerPixel = (latitude: number, zoom: number): number =>
  (EARTH * Math.cos((latitude * Math.PI) / 180)) / 2 ** (zoom + 9);

/** How many pixels a length on the ground takes. */
export const pixelValue = (latitude: number, meters: number, zoom: number): number =>
  meters / metersPerPixel(latitude, zoom);
