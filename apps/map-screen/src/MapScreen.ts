import type { LibraryMap } from './library';
import type { ClickableMarker, MarkerId } from './markers/ClickableMarker';

/** What the parts of the controller share. */
export interface MapScreen {
  readonly map: LibraryMap;
  readonly currentLocationMarker: ClickableMarker;
  /** Markers that answer to an id: the native side's own, and those of clusters while they are on screen. */
  readonly markers: Map<MarkerId, ClickableMarker>;
  followLocation: boolean;
  followBearing: boolean;
  isDriveModeOn: boolean;
  /** While it is set, the camera does not follow the user's position. */
  isUserInteracting: boolean;
}
