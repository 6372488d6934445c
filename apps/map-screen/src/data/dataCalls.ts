/*
 * Adds and removes the map's sources and layers, and keeps calls in order while the geospatial
 * library is loading. Only circles need that library, so a circle requested too early waits in
 * `waitingCalls`. Later calls that share a source or layer name with a waiting one queue up behind
 * it, and the rest run immediately. Once the library has loaded, the queue runs in its original
 * order.
 */
import { findGeoLibrary } from '../geo';
import type { Coordinates, LibraryMap } from '../library';
import { decodeBase64, parseJson } from '../nativeData';
import { getErrorMessage, log } from '../nativeSide';
import { decodePolylineToCoords } from './decodePolylineToCoords';
import { WaitingCalls } from './WaitingCalls';

/**
 * The suffixes keep sources and layers apart in the queue, where both are plain names: the id "a"
 * gives "a-source" and "a-layer".
 */
const sourceName = (sourceId: string): string => `${sourceId}-source`;
const layerName = (layerId: string): string => `${layerId}-layer`;

/** Calls with which the native side manages the map's sources and layers. */
export function dataCalls(map: LibraryMap, geoLibraryLoaded: Promise<void>) {
  const waitingCalls = new WaitingCalls();
  // The queue is emptied before its calls run, so a released circle finds nothing to wait for and
  // is added at once, ahead of its layers.
  void geoLibraryLoaded.then(() => waitingCalls.release());

  const addGeoJson = (sourceId: string, data: unknown): void =>
    waitingCalls.runOrQueue([sourceName(sourceId)], () => {
      map.addSource(sourceName(sourceId), { type: 'geojson', data });
    });

  function addCircleSource(center: Coordinates, radius: number, steps: number, sourceId: string): void {
    const geo = findGeoLibrary();
    if (geo) {
      // The radius arrives in metres: 500 becomes 0.5 kilometres.
      addGeoJson(sourceId, geo.circle(center, radius / 1000, { steps, units: 'kilometers', properties: {} }));
    } else {
      // `runOrQueue` would not do here: with nothing waiting, it would run the call immediately,
      // and that would lead back here without end.
      waitingCalls.add([sourceName(sourceId)], () => addCircleSource(center, radius, steps, sourceId));
    }
  }

  return {
    addCircleSource,

    changeStyle(name: string): void {
      const address = `gravlin://v2/styles/${name}_style.json`;
      // A new style drops all sources and layers, so those still waiting must not be added to it.
      waitingCalls.drop();
      map.setStyle(address);
      log(`Change style to: ${address}`);
    },

    addSource(data: string, sourceId: string): void {
      log(`addSource ID: ${sourceId}`);
      const parsed = parseJson(decodeBase64(data), 'addSource failed to parse data');
      if (parsed) addGeoJson(sourceId, parsed);
    },

    addPolylineSource(data: string, sourceId: string): void {
      log(`addPolylineSource ID: ${sourceId}`);
      const coordinates = decodePolylineToCoords(decodeBase64(data));
      log(`Coords length ${coordinates.length}`);
      addGeoJson(sourceId, {
        type: 'FeatureCollection',
        features: [{ type: 'Feature', geometry: { type: 'LineString', coordinates } }],
      });
    },

    addLayer(layerId: string, sourceId: string, type: string, paint: string): void {
      log(`addLayer ID: ${layerId} for sourceId: ${sourceId}`);
      const parsed = parseJson(paint, 'addLayer failed to parse paint');
      if (!parsed) return;
      const layer = {
        id: layerName(layerId),
        type,
        source: sourceName(sourceId),
        layout: type === 'line' ? { 'line-join': 'round', 'line-cap': 'round' } : {},
        paint: parsed,
      };
      // Waiting under both names matters. If circle "a" waits, layer "b" on it waits too, and a
      // later removal of "b" then queues behind its addition instead of running first.
      waitingCalls.runOrQueue([layer.id, layer.source], () => {
        map.addLayer(layer);
      });
    },

    removeSource(sourceId: string): void {
      waitingCalls.runOrQueue([sourceName(sourceId)], () => {
        // The error is caught inside the queued function, so a failed removal is logged in the
        // same way whether it runs now or later.
        try {
          map.removeSource(sourceName(sourceId));
        } catch (error) {
          log(`removeSource failed, sourceId: ${sourceId}, e: ${getErrorMessage(error)}`);
        }
      });
    },

    removeLayer(layerId: string): void {
      waitingCalls.runOrQueue([layerName(layerId)], () => {
        try {
          map.removeLayer(layerName(layerId));
        } catch (error) {
          log(`removeLayer failed, layerId: ${layerId}, e: ${getErrorMessage(error)}`);
        }
      });
    },
  };
}
