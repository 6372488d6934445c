import { findGeoLibrary } from '../geo';
import type { Coordinates, LibraryMap } from '../library';
import { decodeBase64, parseJson } from '../nativeData';
import { log, textOf } from '../nativeSide';
import { decodePolylineToCoords } from './decodePolylineToCoords';

/** Sources and layers that the native side draws on the map. */
export function dataCalls(map: LibraryMap) {
  const addGeoJson = (sourceId: string, data: unknown): void =>
    map.addSource(`${sourceId}-source`, { type: 'geojson', data });

  return {
    changeStyle(name: string): void {
      const address = `gravlin://v2/styles/${name}_style.json`;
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

    addCircleSource(center: Coordinates, radius: number, steps: number, sourceId: string): void {
      const geo = findGeoLibrary();
      if (!geo) throw new Error('addCircleSource: the geospatial library is not loaded yet');
      addGeoJson(sourceId, geo.circle(center, radius / 1000, { steps, units: 'kilometers', properties: {} }));
    },

    addLayer(layerId: string, sourceId: string, type: string, paint: string): void {
      log(`addLayer ID: ${layerId} for sourceId: ${sourceId}`);
      const parsed = parseJson(paint, 'addLayer failed to parse paint');
      if (!parsed) return;
      map.addLayer({
        id: `${layerId}-layer`,
        type,
        source: `${sourceId}-source`,
        layout: type === 'line' ? { 'line-join': 'round', 'line-cap': 'round' } : {},
        paint: parsed,
      });
    },

    removeSource(sourceId: string): void {
      try {
        map.removeSource(`${sourceId}-source`);
      } catch (error) {
        log(`removeSource failed, sourceId: ${sourceId}, e: ${textOf(error)}`);
      }
    },

    removeLayer(layerId: string): void {
      try {
        map.removeLayer(`${layerId}-layer`);
      } catch (error) {
        log(`removeLayer failed, layerId: ${layerId}, e: ${textOf(error)}`);
      }
    },
  };
}
