import { type Controller, createController } from './Controller';
import { createCurrentLocationMarker } from './currentLocation/createCurrentLocationMarker';
import { loadGeoLibrary } from './geo';
import { pageMap } from './library';
import { reportMapEvents } from './reportMapEvents';
import { createClusterStyle, createMarkerStyle } from './styleSheets';

declare global {
  interface Window {
    controller: Controller;
    /** Its result tells the native side that the map screen is ready. The build appends the call to the script. */
    load: () => string;
  }
}

// The native side may evaluate the script again in the same page: Android can report a page as loaded more than once.
if (window.controller?.map !== pageMap) {
  const currentLocationMarker = createCurrentLocationMarker();
  createMarkerStyle();
  createClusterStyle();
  window.controller = createController(pageMap, currentLocationMarker, loadGeoLibrary());
  reportMapEvents(window.controller);
  window.load = () => 'ok';
}
