import type { LibraryMap } from './library';
import type { ClickableMarker, MarkerId } from './markers/ClickableMarker';

/** State shared by the parts of the controller. */
export interface MapScreen {
  readonly map: LibraryMap;
  readonly currentLocationMarker: ClickableMarker;
  /** Markers by id: those that the native side has added, and those of clusters while they are on screen. */
  readonly markers: Map<MarkerId, ClickableMarker>;
  followLocation: boolean;
  followBearing: boolean;
  isDriveModeOn: boolean;
  /** While it is set, the camera does not follow the user's position. */
  isUserInteracting: boolean;
}
