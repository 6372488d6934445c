import { findGeoLibrary } from '../geo';
import { type Coordinates, isClickOn, type MapEvent, Marker, putOnMap } from '../library';
import { type Animation, endMovement, startMovement } from './movement';

/** Numbers and texts are different ids, even when they look alike. */
export type MarkerId = string | number;

const LONGEST_MOVEMENT = 2000;

export class ClickableMarker extends Marker {
  id: MarkerId | null = null;
  animation: Animation | null = null;
  /** Time of the latest request to move, on the page's own clock. */
  lastMovementDate: number | null = null;
  /** Hears of every movement that takes time, or would if the geospatial library were there. */
  onMovement: ((target: Coordinates, heading: number | null, duration: number) => void) | null = null;
  private clickHandler: (() => void) | null = null;

  onClick(handler: () => void): this {
    this.clickHandler = handler;
    return this;
  }

  /** The map library calls it for every click on the map. A field, because the library may set one of its own. */
  _onMapClick = (event: MapEvent): void => {
    if (this.clickHandler && isClickOn(this, event)) this.clickHandler();
  };

  /** Without a duration a movement lasts as long as the time since the last request: regular updates join up. */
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
    const sinceLast = this.lastMovementDate === null ? LONGEST_MOVEMENT : now - this.lastMovementDate;
    this.lastMovementDate = now;

    const isMovement = !!start && animated;
    const time = duration ?? Math.min(sinceLast, LONGEST_MOVEMENT);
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
