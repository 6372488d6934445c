/*
 * Paints one complete frame of a map stage: first a made-up street grid, then the stage's layers
 * on top. Layer data arrives as GeoJSON, is flattened into lists of coordinates, and is projected
 * to the world square and then to the screen by the current view. Nothing is kept between frames,
 * so a changed view or layer shows only after another call to `draw`.
 */
import type { PointFeature } from './clusterPoints';
import type { Stage } from './Stage';
import { fromScreen, type Point, toScreen, toWorld, worldSize } from './view';

type Coordinates = [lng: number, lat: number];

type Geometry =
  | { type: 'Point'; coordinates: Coordinates }
  | { type: 'LineString'; coordinates: Coordinates[] }
  | { type: 'Polygon'; coordinates: Coordinates[][] };

export type GeoJson =
  | Geometry
  | { type: 'Feature'; geometry: Geometry }
  | { type: 'FeatureCollection'; features: { geometry: Geometry }[] };

export interface Source {
  type: 'geojson';
  data: GeoJson;
  cluster?: boolean;
  clusterRadius?: number;
  /** Only sources that a layer draws are loaded. */
  isLoaded?: boolean;
  /** The clustered points, cached by integer zoom level. */
  groups?: Map<number, PointFeature[]>;
}

export interface Layer {
  id: string;
  type: string;
  source: string;
  layout?: Record<string, unknown>;
  paint?: Record<string, string | number>;
}

function geometriesOf(data: GeoJson): Geometry[] {
  if (data.type === 'FeatureCollection') return data.features.map(({ geometry }) => geometry);
  return [data.type === 'Feature' ? data.geometry : data];
}

/**
 * A polygon's coordinates are already a list of rings, while a line string becomes a list of one.
 * Points give an empty list and leave no trace on the canvas.
 */
function linesOf(geometry: Geometry): Coordinates[][] {
  if (geometry.type === 'Polygon') return geometry.coordinates;
  return geometry.type === 'LineString' ? [geometry.coordinates] : [];
}

/** Draws a street grid instead of a real map, fine enough to make every movement visible. */
function drawGround(context: CanvasRenderingContext2D, { view, style }: Stage): void {
  const isDark = style.includes('dark');
  context.fillStyle = isDark ? '#22252b' : '#eef0ea';
  context.fillRect(0, 0, view.width, view.height);
  const reach = Math.hypot(view.width, view.height) / worldSize(view);
  // Halves at each whole zoom level, which keeps lines from 128 to just under 256 pixels apart. At
  // zoom 14, the step is 2 ** -16 of a world 512 * 2 ** 14 pixels wide: 128 pixels.
  const step = 2 ** -Math.floor(view.zoom + 2);
  // The middle of the canvas differs from `view.center` when the padding is uneven.
  const [x, y] = fromScreen(view, [view.width / 2, view.height / 2]);
  const line = (from: Point, to: Point, index: number) => {
    context.lineWidth = index % 4 === 0 ? 7 : 2;
    context.beginPath();
    context.moveTo(...toScreen(view, from));
    context.lineTo(...toScreen(view, to));
    context.stroke();
  };
  context.strokeStyle = isDark ? '#3a3f49' : '#fff';
  // Indexes count from the world's origin, so lines keep their place and thickness while the map
  // moves.
  for (let index = Math.ceil((x - reach) / step); index * step < x + reach; index++) {
    line([index * step, y - reach], [index * step, y + reach], index);
  }
  for (let index = Math.ceil((y - reach) / step); index * step < y + reach; index++) {
    line([x - reach, index * step], [x + reach, index * step], index);
  }
}

function drawLayer(
  context: CanvasRenderingContext2D,
  { view }: Stage,
  { data }: Source,
  { type, layout = {}, paint = {} }: Layer,
): void {
  const path = new Path2D();
  for (const line of geometriesOf(data).flatMap(linesOf)) {
    line.forEach(([lng, lat], index) => {
      const point = toScreen(view, toWorld({ lng, lat }));
      if (index === 0) path.moveTo(...point);
      else path.lineTo(...point);
    });
  }
  // Without save and restore, a layer's opacity would leak into the next layer and the next
  // frame's ground.
  context.save();
  context.globalAlpha = Number(paint[`${type}-opacity`] ?? 1);
  if (type === 'fill') {
    context.fillStyle = String(paint['fill-color'] ?? '#000');
    context.fill(path);
  } else {
    context.strokeStyle = String(paint['line-color'] ?? '#000');
    context.lineWidth = Number(paint['line-width'] ?? 1);
    context.lineJoin = (layout['line-join'] ?? 'miter') as CanvasLineJoin;
    context.lineCap = (layout['line-cap'] ?? 'butt') as CanvasLineCap;
    context.stroke(path);
  }
  context.restore();
}

export function draw(stage: Stage): void {
  const context = stage.canvas.getContext('2d')!;
  // Replaces the transform instead of multiplying it, so repeated frames don't add up the scale.
  context.setTransform(devicePixelRatio, 0, 0, devicePixelRatio, 0, 0);
  drawGround(context, stage);
  for (const layer of stage.layers.values()) {
    drawLayer(context, stage, stage.sources.get(layer.source)!, layer);
  }
}
