import type { Coordinates } from '../library';

/** Six decimal places. The widespread form of this encoding has five. */
const PRECISION = 1000000;

/** The points of an encoded polyline. Text that is cut short or malformed gives the points that it spells. */
export function decodePolylineToCoords(text: string): Coordinates[] {
  let index = 0;

  /** Numbers are written in groups of five bits, the lowest first; bit 32 says that more follow. */
  function readChange(): number {
    let result = 0;
    let shift = 0;
    let chunk: number;
    do {
      chunk = index < text.length ? text.charCodeAt(index) - 63 : 0;
      index += 1;
      result |= (chunk & 31) << shift;
      shift += 5;
    } while (chunk >= 32);
    return result & 1 ? ~(result >> 1) : result >> 1;
  }

  const points: Coordinates[] = [];
  let latitude = 0;
  let longitude = 0;
  while (index < text.length) {
    latitude = (latitude + readChange()) | 0;
    longitude = (longitude + readChange()) | 0;
    points.push([longitude / PRECISION, latitude / PRECISION]);
  }
  return points;
}
