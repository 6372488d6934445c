import { fromWorld, toWorld, worldSize } from './view';

export interface PointFeature {
  type: 'Feature';
  geometry: { type: 'Point'; coordinates: [lng: number, lat: number] };
  properties: Record<string, unknown>;
}

const mean = (numbers: number[]): number => numbers.reduce((sum, number) => sum + number, 0) / numbers.length;

/** Clusters points that are within `radius` pixels of each other at an integer zoom level. */
export function clusterPoints(features: PointFeature[], zoom: number, radius: number): PointFeature[] {
  const maxDistance = radius / worldSize({ zoom });
  let remaining = features.map((feature, index) => {
    const [lng, lat] = feature.geometry.coordinates;
    return { feature, index, position: toWorld({ lng, lat }) };
  });
  const grouped: PointFeature[] = [];
  for (let first = remaining[0]; first; first = remaining[0]) {
    const { feature, index, position } = first;
    const isNear = (other: typeof first) =>
      Math.hypot(other.position[0] - position[0], other.position[1] - position[1]) <= maxDistance;
    const members = remaining.filter(isNear);
    remaining = remaining.filter((other) => !isNear(other));
    if (members.length === 1) {
      grouped.push(feature);
      continue;
    }
    const center = fromWorld([
      mean(members.map((member) => member.position[0])),
      mean(members.map((member) => member.position[1])),
    ]);
    grouped.push({
      type: 'Feature',
      geometry: { type: 'Point', coordinates: center.toArray() },
      properties: { cluster: true, cluster_id: index * 32 + zoom, point_count: members.length },
    });
  }
  return grouped;
}
