import type { Coordinates } from '../library';

/** Six decimal places. The widespread form of this encoding has five. */
const PRECISION = 1000000;

/** Decodes an encoded polyline. If the text is truncated or malformed, returns what it can decode without throwing. */
export function decodePolylineToCoords(text: string): Coordinates[] {
  let index = 0;

  /** Numbers are encoded in groups of five bits, lowest first. A set sixth bit (32) means that more groups follow. */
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
