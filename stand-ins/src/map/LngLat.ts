/**
 * Represents a position in degrees that is checked on creation and can't be reassigned afterwards,
 * and measures distances on a spherical earth.
 */
const EARTH_RADIUS = 6371008.8;
const radians = (degrees: number): number => (degrees * Math.PI) / 180;

export type LngLatLike = [lng: number, lat: number] | { lng: number; lat: number };

export class LngLat {
  constructor(
    readonly lng: number,
    readonly lat: number,
  ) {
    // The negated comparison also rejects a latitude of NaN. Longitudes beyond 180 are accepted.
    if (!Number.isFinite(lng) || !(Math.abs(lat) <= 90)) throw new Error(`Invalid position: ${lng}, ${lat}`);
  }

  static from(value: LngLatLike): LngLat {
    return Array.isArray(value) ? new LngLat(value[0], value[1]) : new LngLat(value.lng, value.lat);
  }

  toArray(): [number, number] {
    return [this.lng, this.lat];
  }

  /** Metres along the ground. */
  distanceTo({ lng, lat }: { lng: number; lat: number }): number {
    // Haversine formula: one degree of latitude gives about 111,195 m.
    const across = Math.sin(radians(lng - this.lng) / 2) ** 2;
    const up = Math.sin(radians(lat - this.lat) / 2) ** 2;
    const share = up + Math.cos(radians(this.lat)) * Math.cos(radians(lat)) * across;
    return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(share));
  }
}
