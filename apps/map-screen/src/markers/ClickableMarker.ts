import { findGeoLibrary } from '../geo';
import { type Coordinates, isClickOn, type MapEvent, Marker, putOnMap } from '../library';
import { type Animation, endMovement, startMovement } from './movement';

/** Numbers and strings are different ids: `1` isn't `'1'`. */
export type MarkerId = string | number;

const MAX_MOVEMENT_DURATION = 2000;

export class ClickableMarker extends Marker {
  id: MarkerId | null = null;
  animation: Animation | null = null;
  /** `performance.now()` at the last call of `move`. */
  lastMovementDate: number | null = null;
  /** Called for every animated movement, even if the marker jumps because the geospatial library is missing. */
  onMovement: ((target: Coordinates, heading: number | null, duration: number) => void) | null = null;
  private clickHandler: (() => void) | null = null;

  onClick(handler: () => void): this {
    this.clickHandler = handler;
    return this;
  }

  /** The map library calls this for every click on the map. A field, to override the one that the library may set. */
  _onMapClick = (event: MapEvent): void => {
    if (this.clickHandler && isClickOn(this, event)) this.clickHandler();
  };

  /** Without `duration`, the movement takes the time since the last call, so that regular updates look continuous. */
  move(
    target: Coordinates | null | undefined,
    heading: number | null,
    animated: boolean,
    duration?: number | null,
  ): void {
    if (!target) return;
    endMovement(this);
    const start = this.getLngLat()?.toArray();
    const now = performance.now();
    const sinceLast = this.lastMovementDate === null ? MAX_MOVEMENT_DURATION : now - this.lastMovementDate;
    this.lastMovementDate = now;

    const isMovement = !!start && animated;
    const time = duration ?? Math.min(sinceLast, MAX_MOVEMENT_DURATION);
    const geo = findGeoLibrary();
    if (isMovement && geo) {
      this.animation = {
        line: geo.lineString([start, target]),
        lineDistance: geo.distance(start, target),
        duration: time,
        startTimeStamp: null,
      };
      startMovement(this);
    } else {
      this.setLngLat(target);
      putOnMap(this);
    }
    if (isMovement) this.onMovement?.(target, heading, time);
  }
}
