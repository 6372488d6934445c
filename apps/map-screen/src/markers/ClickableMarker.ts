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
  /** Hears of every movement that takes time. */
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

    const geo = findGeoLibrary();
    if (!start || !animated || !geo) {
      this.setLngLat(target);
      putOnMap(this);
      return;
    }
    this.animation = {
      line: geo.lineString([start, target]),
      lineDistance: geo.distance(start, target),
      duration: duration ?? Math.min(sinceLast, LONGEST_MOVEMENT),
      startTimeStamp: null,
    };
    startMovement(this);
    this.onMovement?.(target, heading, this.animation.duration);
  }
}
