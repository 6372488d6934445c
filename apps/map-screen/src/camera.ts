import type { Coordinates, FlightOptions, Padding } from './library';
import type { MapScreen } from './MapScreen';
import { measureScale } from './messages';

const noPadding: Padding = { top: 0, left: 0, right: 0, bottom: 0 };

export function cameraCalls(screen: MapScreen, updateCurrentLocationMarker: () => void) {
  const { map } = screen;

  /**
   * When following the user in drive mode, the padding moves their position to the lower half, to show more of the road
   * ahead. It is never stored, because the height of the map changes when the phone is rotated.
   */
  function getPadding(): Padding {
    const isFollowedDrive = screen.followLocation && screen.followBearing && screen.isDriveModeOn;
    return isFollowedDrive ? { top: map.getCanvas().clientHeight / 2 } : noPadding;
  }

  const fly = (options: FlightOptions): void => {
    map.flyTo({ ...options, padding: getPadding() });
  };

  /** Pauses following the user's position until the flight's first map event, which resets `isUserInteracting`. */
  const flyAndPauseFollowing = (options: FlightOptions): void => {
    screen.isUserInteracting = true;
    fly(options);
  };

  const setMapPadding = (): void => fly({ animate: true });

  return {
    setMapPadding,
    zoomIn: (step: number, animate: boolean): void => fly({ zoom: map.getZoom() + step, animate }),
    zoomOut: (step: number, animate: boolean): void => fly({ zoom: map.getZoom() - step, animate }),
    setZoom: (zoom: number, animate: boolean): void => fly({ zoom, animate }),
    setBearing: (bearing: number, animate: boolean): void => flyAndPauseFollowing({ bearing, animate }),
    setCenter: (center: Coordinates, animate: boolean): void => flyAndPauseFollowing({ center, animate }),
    setCenterAndDuration: (center: Coordinates, duration: number): void =>
      flyAndPauseFollowing({ center, duration, curve: 1, animate: true }),
    setCenterWithZoom: (center: Coordinates, zoom: number, animate: boolean): void =>
      flyAndPauseFollowing({ center, zoom, animate }),
    setCenterAndBearing: (center: Coordinates, bearing: number, animate: boolean): void =>
      flyAndPauseFollowing({ center, bearing, animate }),
    fitBounds(bounds: unknown, animate: boolean): void {
      map.fitBounds(bounds, { animate, padding: getPadding() });
    },

    setMinMaxZoom(min: number, max: number): void {
      map.setMaxZoom(max);
      map.setMinZoom(min);
    },

    /** Screen coordinates of the user's marker. Undefined until the marker has its first position. */
    markerProjection() {
      const position = screen.currentLocationMarker.getLngLat();
      return position && map.project(position);
    },
    mapScale: (): number => measureScale(map),

    setDriveMode(on: boolean): void {
      screen.isDriveModeOn = on;
      updateCurrentLocationMarker();
      setMapPadding();
    },
    setFollowBearing(on: boolean): void {
      screen.followBearing = on;
      setMapPadding();
    },
    setFollowLocation(on: boolean): void {
      screen.followLocation = on;
      setMapPadding();
    },

    enableDragPan(enable: boolean): void {
      map.dragPan[enable ? 'enable' : 'disable']();
    },
    enableZoomRotate(enable: boolean): void {
      for (const handler of [map.touchZoomRotate, map.doubleClickZoom]) {
        handler[enable ? 'enable' : 'disable']();
      }
    },

    /** Moves the camera along with the user's marker, with the same duration and at the same constant speed. */
    followCurrentLocation(center: Coordinates, heading: number | null, duration: number): void {
      if (!screen.followLocation || screen.isUserInteracting) return;
      const bearing = screen.followBearing ? (heading ?? map.getBearing()) : map.getBearing();
      fly({ center, bearing, duration, animate: true, easing: (progress) => progress });
    },
  };
}
