/*
 * Builds the messages for the native side. A caller gives the type and the cause, and `sendEvent`
 * adds the camera's state at that moment before it posts the whole as JSON. Without a native
 * handler, the message is dropped.
 */
import type { LibraryMap, Position, ScreenPoint } from './library';
import type { MapScreen } from './MapScreen';
import type { MarkerId } from './markers/ClickableMarker';
import { findMessageHandler } from './nativeSide';

export interface Message {
  type: string;
  userInitiated: boolean;
  /** Defaults to the map's centre. */
  coords?: Position;
  markerId?: MarkerId;
}

export type SendEvent = (message: Message) => void;

/** Metres per screen pixel, measured horizontally at half the map's height. */
export function measureScale(map: LibraryMap): number {
  // Two points 100 pixels apart are converted to positions: if they are 500 metres apart, the
  // scale is 5.
  const y = map.getContainer().clientHeight / 2;
  return map.unproject([0, y]).distanceTo(map.unproject([100, y])) / 100;
}

/**
 * Copies just the two numbers, so that nothing else on the library's position objects gets into
 * the JSON.
 */
const toPosition = ({ lng, lat }: Position): Position => ({ lng, lat });

export function messageCalls({ map }: MapScreen) {
  const sendEvent: SendEvent = (message) => {
    const handler = findMessageHandler();
    if (!handler) return;
    const center = toPosition(map.getCenter());
    const coords = message.coords ? toPosition(message.coords) : center;
    const { x, y } = map.project(coords);
    // `message` is spread first, so that the computed values win over its own `coords`.
    const whole = {
      ...message,
      zoom: map.getZoom(),
      bearing: map.getBearing(),
      center,
      bounds: map.getBounds(),
      scale: measureScale(map),
      coords,
      uiCoords: [x, y],
    };
    handler.postMessage(JSON.stringify(whole));
  };

  return {
    sendEvent,
    getCoordinates(point: ScreenPoint): void {
      sendEvent({ type: 'getCoordinates', userInitiated: true, coords: map.unproject(point) });
    },
    longTap(point: ScreenPoint): void {
      sendEvent({ type: 'longPress', userInitiated: true, coords: map.unproject(point) });
    },
  };
}
