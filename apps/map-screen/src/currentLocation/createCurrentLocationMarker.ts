import { ClickableMarker } from '../markers/ClickableMarker';
import { markerSize } from '../styleSheets';
import { arrowPicture, conePicture, drivePicture } from './pictures';

const content = `
<div id="marker_current_inner" class="marker__inner">
  <div id="marker_current_bg" class="marker__bg">
    <div id="marker_current_arrow" class="marker__arrow">${arrowPicture}</div>
  </div>
  <div id="marker_current_point" class="marker__point"></div>
  <div id="marker_current_direction" class="marker__direction">${conePicture}</div>
  <div id="marker_direction_drive" class="marker__drive">${drivePicture}</div>
</div>`;

/** Creates the marker for the user's position, not yet on the map. A tap on it only counts as a tap on the map. */
export function createCurrentLocationMarker(): ClickableMarker {
  const element = document.createElement('div');
  element.id = 'marker-container';
  element.className = 'marker marker_current-location gravlin-marker';
  element.innerHTML = content;
  const marker = new ClickableMarker(element);
  // Must not collide with the marker ids that the native side chooses.
  marker.id = String(Date.now() + Math.random());
  marker.setOffset([0, markerSize / 2]);
  return marker.onClick(() => {});
}

/** Returns the elements of the marker's parts, or undefined while the marker isn't on the map. */
export function findParts() {
  const inner = document.getElementById('marker_current_inner');
  const disc = document.getElementById('marker_current_bg');
  const dot = document.getElementById('marker_current_point');
  const arrow = document.getElementById('marker_current_arrow');
  const cone = document.getElementById('marker_current_direction');
  const drive = document.getElementById('marker_direction_drive');
  return inner && disc && dot && arrow && cone && drive
    ? { inner, disc, dot, arrow, cone, drive }
    : undefined;
}
