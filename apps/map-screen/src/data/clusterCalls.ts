import { type Coordinates, putOnMap, type SourceFeature } from '../library';
import type { MapScreen } from '../MapScreen';
import { ClickableMarker, type MarkerId } from '../markers/ClickableMarker';
import { createMarker } from '../markers/createMarker';
import { takeOffMap } from '../markers/markerCalls';
import type { SendEvent } from '../messages';
import { decodeBase64, parseJson } from '../nativeData';
import { getErrorMessage, log } from '../nativeSide';

interface Cluster {
  /** All markers created so far, reused when they return to the screen. */
  markers: Map<MarkerId, ClickableMarker>;
  markersOnScreen: Map<MarkerId, ClickableMarker>;
  background: string;
  color: string;
}

/** One marker, as sent by the native side. */
interface ClusterPoint {
  id: MarkerId;
  /** PNG as Base64, without the prefix of a data URL. */
  image: string;
  alignment?: string;
  coords: Coordinates;
}

const toFeature = ({ id, image, alignment, coords }: ClusterPoint) => ({
  type: 'Feature',
  properties: { id, image, alignment },
  geometry: { type: 'Point', coordinates: coords },
});

/**
 * Corrects a marker's position after zooming in: the map rounds coordinates to the precision of the current zoom level.
 * Doesn't affect markers that the native side has moved.
 */
function refinePosition(marker: ClickableMarker, coordinates: Coordinates): void {
  const [lng, lat] = coordinates;
  const position = marker.getLngLat();
  const isPrecise = position?.lng === lng && position.lat === lat;
  if (!isPrecise && marker.lastMovementDate === null) marker.setLngLat(coordinates);
}

/** The map library clusters the points. Clusters and single points are shown as markers, updated on each render. */
export function clusterCalls({ map, markers }: MapScreen, sendEvent: SendEvent) {
  /** Keyed by the id of the map source, in the order in which the clusters were added. */
  const clusters = new Map<string, Cluster>();

  function createBadge(
    key: MarkerId,
    position: Coordinates,
    count: unknown,
    { background, color }: Cluster,
  ): ClickableMarker {
    const element = document.createElement('div');
    element.className = 'cluster';
    element.textContent = String(count);
    element.style.background = background;
    element.style.color = color;
    const marker = new ClickableMarker({ element });
    marker.id = key;
    marker.setLngLat(position);
    return marker.onClick(() => {
      const { lng, lat } = marker.getLngLat()!;
      log(`clickOnCluster, coords: ${lng},${lat}`);
      sendEvent({ type: 'clickOnCluster', userInitiated: true, coords: { lng, lat } });
    });
  }

  function createFeatureMarker(
    key: MarkerId,
    { geometry: { coordinates }, properties }: SourceFeature,
    cluster: Cluster,
  ): ClickableMarker {
    if (properties.cluster) return createBadge(key, coordinates, properties.point_count, cluster);
    const { image, alignment } = properties as Partial<ClusterPoint>;
    return createMarker(sendEvent, key, coordinates, image, alignment);
  }

  /** Removes a marker from the map. Keeps the entry in `markers` if its id now belongs to another marker. */
  function detachMarker(key: MarkerId, marker: ClickableMarker): void {
    takeOffMap(marker);
    if (markers.get(key) === marker) markers.delete(key);
  }

  function hideCluster(cluster: Cluster | undefined): void {
    for (const [key, marker] of cluster?.markersOnScreen ?? []) detachMarker(key, marker);
  }

  function updateClusterMarker(clusterId: string): void {
    const cluster = clusters.get(clusterId);
    if (!cluster) return;
    const newMarkers = new Map<MarkerId, ClickableMarker>();
    for (const feature of map.querySourceFeatures(clusterId)) {
      const { properties } = feature;
      const key = (properties.cluster ? properties.cluster_id : properties.id) as MarkerId;
      // The map returns features at the edge of its tiles several times.
      if (newMarkers.has(key)) continue;
      const marker = cluster.markers.get(key) ?? createFeatureMarker(key, feature, cluster);
      refinePosition(marker, feature.geometry.coordinates);
      cluster.markers.set(key, marker);
      newMarkers.set(key, marker);
      if (cluster.markersOnScreen.has(key)) continue;
      putOnMap(marker);
      markers.set(key, marker);
    }
    for (const [key, marker] of cluster.markersOnScreen) {
      if (!newMarkers.has(key)) detachMarker(key, marker);
    }
    cluster.markersOnScreen = newMarkers;
  }

  function updateClusterMarkers(): void {
    for (const clusterId of clusters.keys()) updateClusterMarker(clusterId);
  }

  return {
    updateClusterMarker,
    updateClusterMarkers,

    addCluster(
      data: string,
      sourceId: string,
      radius?: number | null,
      background?: string | null,
      color?: string | null,
    ): void {
      log(`addClusters ID: ${sourceId}`);
      const points = parseJson(decodeBase64(data), 'addClusters failed to parse data');
      if (!points) return;
      const clusterId = `${sourceId}-clusterSource`;
      map.addSource(clusterId, {
        type: 'geojson',
        data: { type: 'FeatureCollection', features: (points as ClusterPoint[]).map(toFeature) },
        cluster: true,
        clusterRadius: radius || 80,
      });
      // Draws nothing, but the map loads only sources that a layer uses.
      map.addLayer({ id: `${sourceId}-clusterLayer`, type: 'line', source: clusterId });
      // After a change of style, which drops sources, the native side adds the same cluster again.
      hideCluster(clusters.get(clusterId));
      clusters.delete(clusterId);
      clusters.set(clusterId, {
        markers: new Map(),
        markersOnScreen: new Map(),
        background: background || '#1f6ff9',
        color: color || 'white',
      });
      updateClusterMarkers();
    },

    removeCluster(sourceId: string): void {
      const clusterId = `${sourceId}-clusterSource`;
      try {
        const cluster = clusters.get(clusterId);
        if (!cluster) throw new Error('there is no such cluster');
        hideCluster(cluster);
        clusters.delete(clusterId);
        map.removeLayer(`${sourceId}-clusterLayer`);
        map.removeSource(clusterId);
      } catch (error) {
        log(`removeCluster failed, id: ${sourceId}, e: ${getErrorMessage(error)}`);
      }
    },
  };
}
