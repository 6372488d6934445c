import { LngLat } from './LngLat';

export type Point = [x: number, y: number];

export interface Padding {
  top: number;
  left: number;
  right: number;
  bottom: number;
}

/** What the map shows. `center` is in the middle of the area inside the padding. */
export interface View {
  /** On the square world map, whose sides have the length 1. */
  center: Point;
  zoom: number;
  /** The direction that is up, in degrees clockwise from north. */
  bearing: number;
  padding: Padding;
  width: number;
  height: number;
}

export const worldSize = ({ zoom }: { zoom: number }): number => 512 * 2 ** zoom;

/** Web Mercator. */
export function toWorld({ lng, lat }: { lng: number; lat: number }): Point {
  const sine = Math.sin((lat * Math.PI) / 180);
  return [lng / 360 + 0.5, 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)];
}

export const fromWorld = ([x, y]: Point): LngLat =>
  new LngLat((x - 0.5) * 360, (Math.atan(Math.sinh((0.5 - y) * 2 * Math.PI)) * 180) / Math.PI);

function turn([x, y]: Point, degrees: number): Point {
  const angle = (degrees * Math.PI) / 180;
  const [sine, cosine] = [Math.sin(angle), Math.cos(angle)];
  return [x * cosine - y * sine, x * sine + y * cosine];
}

const middleOf = ({ width, height, padding }: View): Point => [
  (padding.left + width - padding.right) / 2,
  (padding.top + height - padding.bottom) / 2,
];

export function toScreen(view: View, [x, y]: Point): Point {
  const size = worldSize(view);
  const [right, down] = turn([(x - view.center[0]) * size, (y - view.center[1]) * size], -view.bearing);
  const [middleX, middleY] = middleOf(view);
  return [middleX + right, middleY + down];
}

/** Returns the vector on the world map from the view's centre to a point on the screen. */
function vectorFromCenter(view: View, [x, y]: Point): Point {
  const [middleX, middleY] = middleOf(view);
  const [right, down] = turn([x - middleX, y - middleY], view.bearing);
  return [right / worldSize(view), down / worldSize(view)];
}

export function fromScreen(view: View, point: Point): Point {
  const [right, down] = vectorFromCenter(view, point);
  return [view.center[0] + right, view.center[1] + down];
}

/** Returns the view's centre for which `place` appears at `point` on the screen. */
export function centerFor(view: View, place: Point, point: Point): Point {
  const [right, down] = vectorFromCenter(view, point);
  return [place[0] - right, place[1] - down];
}
