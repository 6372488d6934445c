/*
 * Builds the object through which the native side drives the map screen. `createController`
 * creates the shared state, hands it to the groups of calls, and then adds their functions to that
 * same object. Some groups also receive a function of another group, which sets the order in which
 * they are created.
 */
import { cameraCalls } from './camera';
import { currentLocationCalls } from './currentLocation/currentLocationCalls';
import { clusterCalls } from './data/clusterCalls';
import { dataCalls } from './data/dataCalls';
import type { LibraryMap } from './library';
import type { MapScreen } from './MapScreen';
import type { ClickableMarker } from './markers/ClickableMarker';
import { markerCalls } from './markers/markerCalls';
import { messageCalls } from './messages';

/** The native side controls the map screen through this object, by calling its methods by name. */
export type Controller = ReturnType<typeof createController>;

export function createController(
  map: LibraryMap,
  currentLocationMarker: ClickableMarker,
  geoLibraryLoaded: Promise<void>,
) {
  const screen: MapScreen = {
    map,
    currentLocationMarker,
    markers: new Map(),
    followLocation: false,
    followBearing: false,
    isDriveModeOn: false,
    isUserInteracting: false,
  };
  map.touchPitch.disable();
  map.keyboard.disable();

  // `messages` and `currentLocation` come first, because the camera, marker and cluster calls need
  // functions from them.
  const messages = messageCalls(screen);
  const currentLocation = currentLocationCalls(screen);
  const camera = cameraCalls(screen, currentLocation.updateCurrentLocationMarker);
  // The marker was created before the camera calls, so its movements can be connected to the
  // camera only here.
  currentLocationMarker.onMovement = camera.followCurrentLocation;
  // `Object.assign` returns `screen` itself, not a copy, so state changed by a group is also
  // visible on the controller. If two groups had a function of the same name, the later one would
  // win.
  return Object.assign(screen, {
    ...messages,
    ...camera,
    ...currentLocation,
    ...markerCalls(screen, messages.sendEvent),
    ...dataCalls(map, geoLibraryLoaded),
    ...clusterCalls(screen, messages.sendEvent),
  });
}
