import type { Coordinates, ScreenPoint } from '../library';
import type { SendEvent } from '../messages';
import { markerSize } from '../styleSheets';
import { ClickableMarker, type MarkerId } from './ClickableMarker';

const half = markerSize / 2;

/** Offset of the image from the marker's position, by alignment. */
const offsets = new Map<string, ScreenPoint>([
  ['center', [0, 0]],
  ['bottom', [0, -half]],
  ['top', [0, half]],
  ['right', [half, 0]],
  ['left', [-half, 0]],
]);

/** Creates a marker, not yet on the map. `image` is a PNG as Base64, without the prefix of a data URL. */
export function createMarker(
  sendEvent: SendEvent,
  id: MarkerId,
  position: Coordinates,
  image?: string | null,
  alignment = 'center',
): ClickableMarker {
  const element = document.createElement('div');
  element.id = `marker_${id}`;
  element.className = 'marker';
  if (image) element.style.backgroundImage = `url("data:image/png;base64,${image}")`;

  const marker = new ClickableMarker(element);
  marker.id = id;
  marker.setLngLat(position);
  const offset = offsets.get(alignment);
  if (offset) marker.setOffset(offset);
  return marker.onClick(() => sendEvent({ type: 'clickOnMarker', userInitiated: true, markerId: id }));
}
