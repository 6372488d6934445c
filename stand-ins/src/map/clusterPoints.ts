import { fromWorld, toWorld, worldSize } from './view';

export interface PointFeature {
  type: 'Feature';
  geometry: { type: 'Point'; coordinates: [lng: number, lat: number] };
  properties: Record<string, unknown>;
}

const mean = (numbers: number[]): number => numbers.reduce((sum, number) => sum + number, 0) / numbers.length;

/** Clusters points that are within `radius` pixels of each other at an integer zoom level. */
export function clusterPoints(features: PointFeature[], zoom: number, radius: number): PointFeature[] {
  const reach = radius / worldSize({ zoom });
  let free = features.map((feature, index) => {
    const [lng, lat] = feature.geometry.coordinates;
    return { feature, index, place: toWorld({ lng, lat }) };
  });
  const grouped: PointFeature[] = [];
  for (let first = free[0]; first; first = free[0]) {
    const { feature, index, place } = first;
    const isNear = (other: typeof first) =>
      Math.hypot(other.place[0] - place[0], other.place[1] - place[1]) <= reach;
    const members = free.filter(isNear);
    free = free.filter((other) => !isNear(other));
    if (members.length === 1) {
      grouped.push(feature);
      continue;
    }
    const center = fromWorld([
      mean(members.map((member) => member.place[0])),
      mean(members.map((member) => member.place[1])),
    ]);
    grouped.push({
      type: 'Feature',
      geometry: { type: 'Point', coordinates: center.toArray() },
      properties: { cluster: true, cluster_id: index * 32 + zoom, point_count: members.length },
    });
  }
  return grouped;
}
