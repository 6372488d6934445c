import type { lineString } from '@turf/turf';
import { findGeoLibrary } from '../geo';
import { type Coordinates, putOnMap } from '../library';
import { getErrorMessage, log } from '../nativeSide';
import type { ClickableMarker, MarkerId } from './ClickableMarker';

export interface Animation {
  line: ReturnType<typeof lineString>;
  /** Kilometres. */
  lineDistance: number;
  /** Milliseconds. */
  duration: number;
  /** Time of the first frame; null before it. */
  startTimeStamp: number | null;
}

const animatingMarkers = new Map<MarkerId | null, ClickableMarker>();
let markersMovementAnimationRequest: number | null = null;

function requestFrame(): void {
  if (markersMovementAnimationRequest !== null) cancelAnimationFrame(markersMovementAnimationRequest);
  markersMovementAnimationRequest = requestAnimationFrame(animateMarkers);
}

/** Moves a marker by one frame. Returns false once it has arrived. */
function advanceMarker(marker: ClickableMarker, animation: Animation, time: number): boolean {
  animation.startTimeStamp ??= time;
  const progress = animation.duration > 0 ? (time - animation.startTimeStamp) / animation.duration : 1;
  const point = findGeoLibrary()?.along(animation.line, animation.lineDistance * progress);
  if (point) marker.setLngLat(point.geometry.coordinates as Coordinates);
  putOnMap(marker);
  return progress < 1;
}

/** Animation loop for all markers. Stops when no marker is moving. */
export function animateMarkers(time: number): void {
  markersMovementAnimationRequest = null;
  for (const [id, marker] of animatingMarkers) {
    try {
      if (marker.animation && advanceMarker(marker, marker.animation, time)) continue;
    } catch (error) {
      // If the map rejects a marker's target, the other markers must keep moving.
      log(`moveMarker failed, id: ${id}, e: ${getErrorMessage(error)}`);
    }
    animatingMarkers.delete(id);
  }
  if (animatingMarkers.size > 0) requestFrame();
}

export function startMovement(marker: ClickableMarker): void {
  animatingMarkers.set(marker.id, marker);
  requestFrame();
}

/** Stops a marker at its current position. */
export function endMovement(marker: ClickableMarker): void {
  if (animatingMarkers.get(marker.id) === marker) animatingMarkers.delete(marker.id);
}
