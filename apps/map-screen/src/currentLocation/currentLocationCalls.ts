/*
 * Keeps the user's last position, heading and accuracy, and draws the marker from them.
 * `setCurrentLocation` moves the marker, stores the new values and then runs both update
 * functions. These also depend on the map's bearing and zoom and on drive mode, so they have to
 * run again when one of those changes. While the marker isn't on the map, `findParts` returns
 * undefined and they do nothing.
 */
import { type Coordinates, putOnMap } from '../library';
import type { MapScreen } from '../MapScreen';
import { addStyleSheet } from '../styleSheets';
import { chooseVisibleParts, hasPosition, type VisibleParts } from './chooseVisibleParts';
import { findParts } from './createCurrentLocationMarker';
import { pixelValue } from './scale';
import { currentLocationRules } from './style';

/** The native side may send an unknown heading as null or as the string "undefined". */
function readHeading(heading: unknown): number | null {
  // Both null and "undefined" become text that parses to NaN, whereas 90 and "90" both give 90.
  const degrees = Number.parseFloat(String(heading));
  return Number.isNaN(degrees) ? null : degrees;
}

export function currentLocationCalls(screen: MapScreen) {
  const { map, currentLocationMarker: marker } = screen;
  let currentLocation: Coordinates = [0, 0];
  let currentLocationBearing: number | null = 0;
  let currentLocationAccuracy = 0;
  let markerStyle: HTMLStyleElement | undefined;

  /** Rotates the marker to the user's heading, relative to the map's bearing. */
  function updateCurrentLocationBearing(): void {
    const parts = findParts();
    if (!parts || !currentLocationBearing) return;
    // With a heading of 90 on a map turned to 30, the marker is rotated by 60 degrees.
    parts.inner.style.transform = `rotate(${currentLocationBearing - map.getBearing()}deg)`;
  }

  function updateCurrentLocationMarker(): void {
    const parts = findParts();
    if (!parts) return;
    const latitude = currentLocation[1];
    if (latitude === 0) currentLocationAccuracy = 0;
    // The accuracy is a radius, hence the doubling: 30 metres at latitude 60 and zoom 15 take 25.1
    // pixels, so the disc is 50.2 pixels wide.
    const diameter = 2 * pixelValue(latitude, currentLocationAccuracy, map.getZoom());
    parts.disc.style.width = `${diameter}px`;
    parts.disc.style.height = `${diameter}px`;

    const visibleParts = chooseVisibleParts({
      location: currentLocation,
      heading: currentLocationBearing,
      accuracy: currentLocationAccuracy,
      diameter,
      isDriveModeOn: screen.isDriveModeOn,
    });
    // The keys must match those that `findParts` returns. Changing the opacity keeps the elements
    // in place and lets the style sheet's transition fade them.
    for (const part of Object.keys(visibleParts) as (keyof VisibleParts)[])
      parts[part].style.opacity = visibleParts[part] ? '1' : '0';
  }

  return {
    updateCurrentLocationBearing,
    updateCurrentLocationMarker,

    // Can be called repeatedly: the previous style sheet is removed before a new one is added, so
    // they don't pile up.
    setupCurrentLocationMarker(): void {
      marker.remove();
      markerStyle?.remove();
      markerStyle = addStyleSheet(currentLocationRules);
      // Otherwise the marker is added to the map together with its first position.
      if (marker.getLngLat()) putOnMap(marker);
    },

    setCurrentLocation(
      position: Coordinates | null | undefined,
      heading: unknown,
      accuracy: number | null | undefined,
    ): void {
      const degrees = readHeading(heading);
      // Must be read before `currentLocation` is overwritten below. It is false for the very first
      // position, when the marker has no coordinates yet.
      const wasLost = !!marker.getLngLat() && !hasPosition(currentLocation);
      // Otherwise the marker would animate from [0, 0], across half the world.
      if (wasLost && position) marker.setLngLat(position);
      marker.move(position ?? [0, 0], degrees, !!position);
      currentLocation = position ?? [0, 0];
      currentLocationBearing = degrees;
      currentLocationAccuracy = accuracy ?? 0;
      updateCurrentLocationBearing();
      updateCurrentLocationMarker();
    },
  };
}
