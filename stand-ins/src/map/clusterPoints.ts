/*
 * Groups nearby points into cluster features for one zoom level. It repeatedly takes the first
 * remaining point, collects everything within the radius around it and replaces the group by one
 * feature at the mean position. The result depends on the order of the input, and an empty input
 * gives an empty result.
 */
import { fromWorld, type Point, toWorld, worldSize } from './view';

export interface PointFeature {
  type: 'Feature';
  geometry: { type: 'Point'; coordinates: [lng: number, lat: number] };
  properties: Record<string, unknown>;
}

const mean = (numbers: number[]): number => numbers.reduce((sum, number) => sum + number, 0) / numbers.length;

/** Clusters points that are within `radius` pixels of each other at an integer zoom level. Rounds all positions. */
export function clusterPoints(features: PointFeature[], zoom: number, radius: number): PointFeature[] {
  // Converts the radius from pixels to the units of world positions.
  const maxDistance = radius / worldSize({ zoom });
  /** Map libraries store the features of each zoom level on a grid, here of 16 lines per pixel. */
  const gridSize = 16 * worldSize({ zoom });
  const toFeature = (position: Point, properties: PointFeature['properties']): PointFeature => {
    const [x, y] = position;
    // Moves a point by at most 1/32 pixel in each direction.
    const rounded = fromWorld([Math.round(x * gridSize) / gridSize, Math.round(y * gridSize) / gridSize]);
    return { type: 'Feature', geometry: { type: 'Point', coordinates: rounded.toArray() }, properties };
  };
  let remaining = features.map((feature, index) => {
    const [lng, lat] = feature.geometry.coordinates;
    return { feature, index, position: toWorld({ lng, lat }) };
  });
  const grouped: PointFeature[] = [];
  for (let first = remaining[0]; first; first = remaining[0]) {
    const { feature, index, position } = first;
    // Measures from the first point only. With a radius of 50 and points at 0, 40 and 80 px,
    // starting at 0 leaves out the last one, while starting at 40 joins all three.
    const isNear = (other: typeof first) =>
      Math.hypot(other.position[0] - position[0], other.position[1] - position[1]) <= maxDistance;
    const members = remaining.filter(isNear);
    // The first point is near itself, so each round shortens the list and the loop ends.
    remaining = remaining.filter((other) => !isNear(other));
    if (members.length === 1) {
      grouped.push(toFeature(position, feature.properties));
      continue;
    }
    const center: Point = [
      mean(members.map((member) => member.position[0])),
      mean(members.map((member) => member.position[1])),
    ];
    // Unique across zoom levels below 32: index 5 at zoom 3 gives 163.
    const properties = { cluster: true, cluster_id: index * 32 + zoom, point_count: members.length };
    grouped.push(toFeature(center, properties));
  }
  return grouped;
}
