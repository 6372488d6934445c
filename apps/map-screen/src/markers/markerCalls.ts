/*
 * Offers the marker operations on ids, with the screen's `markers` map as the shared record of
 * which marker belongs to an id. A marker is created, put on the map and then recorded, and later
 * calls find it through that record. Calls for an unknown id do nothing.
 */
import { type Coordinates, Popup, putOnMap, type ScreenPoint } from '../library';
import type { MapScreen } from '../MapScreen';
import type { SendEvent } from '../messages';
import { markerSize } from '../styleSheets';
import type { ClickableMarker, MarkerId } from './ClickableMarker';
import { createMarker } from './createMarker';
import { endMovement } from './movement';

const half = markerSize / 2;

/** On any side, keeps popups from covering the marker's image if its alignment is "bottom". */
const popupOffsets: Record<string, ScreenPoint> = {
  top: [0, 0],
  'top-left': [0, 0],
  'top-right': [0, 0],
  bottom: [0, -markerSize],
  'bottom-left': [0, -markerSize],
  'bottom-right': [0, -markerSize],
  left: [half, -half],
  right: [-half, -half],
};

/** Also ends the marker's movement, which would otherwise put it back on the map. */
export function takeOffMap(marker: ClickableMarker): void {
  endMovement(marker);
  marker.remove();
}

export function markerCalls({ map, markers }: MapScreen, sendEvent: SendEvent) {
  function removeMarker(id: MarkerId): void {
    const marker = markers.get(id);
    if (!marker) return;
    takeOffMap(marker);
    markers.delete(id);
  }

  return {
    removeMarker,
    addMarker(id: MarkerId, position: Coordinates, image?: string | null, alignment?: string): void {
      // Without this, `markers.set` would replace the old marker under the same id while it stayed
      // on the map, out of reach of later calls.
      removeMarker(id);
      const marker = createMarker(sendEvent, id, position, image, alignment);
      putOnMap(marker);
      markers.set(id, marker);
    },
    removeAllMarkers(): void {
      // Deleting the current key while iterating over a `Map` is well defined, so no marker is
      // skipped.
      for (const id of markers.keys()) removeMarker(id);
    },
    moveMarker(
      id: MarkerId,
      position: Coordinates | null,
      animated: boolean,
      duration?: number | null,
    ): void {
      markers.get(id)?.move(position, null, animated, duration);
    },
    displayPopup(id: MarkerId, html: string): void {
      const marker = markers.get(id);
      if (!marker) return;
      // The old popup must be closed while the marker still refers to it, as `setPopup` replaces
      // that reference.
      marker.getPopup()?.remove();
      const popup = new Popup({ offset: popupOffsets, focusAfterOpen: false }).setHTML(html);
      marker.setPopup(popup);
      popup.addTo(map);
    },
    hidePopup(id: MarkerId): void {
      markers.get(id)?.getPopup()?.remove();
    },
  };
}
