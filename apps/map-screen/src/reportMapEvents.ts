/*
 * Subscribes to the map's events and turns each into a message through the controller's
 * `sendEvent`. A gesture has three phases, which share `controller.isUserInteracting`: it is set
 * at the start and cleared at the end.
 */
import type { Controller } from './Controller';
import { isCausedByUser } from './library';

/** Forwards the map's events to the native side, and updates the markers accordingly. */
export function reportMapEvents(controller: Controller): void {
  const { map, sendEvent } = controller;

  function reportGesture(name: 'zoom' | 'rotate' | 'move', update?: () => void): void {
    map.on(`${name}start`, (event) => {
      // Set before the message and `update`, so that both already run with the new value. A camera
      // flight has no DOM event and gives false.
      controller.isUserInteracting = isCausedByUser(event);
      sendEvent({ type: `${name}Start`, userInitiated: isCausedByUser(event) });
      update?.();
    });
    map.on(name, (event) => {
      sendEvent({ type: name, userInitiated: isCausedByUser(event) });
      update?.();
    });
    map.on(`${name}end`, (event) => {
      sendEvent({ type: `${name}End`, userInitiated: isCausedByUser(event) });
      // Cleared before the last `update`, which thus runs as after the gesture.
      controller.isUserInteracting = false;
      update?.();
    });
  }

  map.on('click', (event) =>
    sendEvent({ type: 'touch', userInitiated: isCausedByUser(event), coords: event.lngLat }),
  );
  reportGesture('zoom', controller.updateCurrentLocationMarker);
  reportGesture('rotate', controller.updateCurrentLocationBearing);
  reportGesture('move');
  map.on('load', () => sendEvent({ type: 'load', userInitiated: false }));
  map.on('style.load', () => sendEvent({ type: 'styleLoad', userInitiated: false }));
  map.on('render', controller.updateClusterMarkers);
}
