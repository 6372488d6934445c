/*
 * Implements the map that the page controls, as a thin layer over a private `Stage` that holds the
 * view, sources, layers and event handlers. Camera methods work out a target and pass it to
 * `flyTo`, which opens a change on the stage, shows one or more intermediate views and finishes
 * the change. Gestures change the same stage directly, and stop a running flight first. Sources
 * must be added before the layers that use them and removed after them.
 */
import { clusterPoints, type PointFeature } from './clusterPoints';
import type { Layer, Source } from './draw';
import { Handler, listenToGestures } from './Gestures';
import { LngLat, type LngLatLike } from './LngLat';
import { type Change, type MapEvent, Stage } from './Stage';
import { fromScreen, fromWorld, type Padding, type Point, toScreen, toWorld, type View } from './view';

type Corners = [southWest: [number, number], northEast: [number, number]];

interface Flight {
  center?: LngLatLike;
  zoom?: number;
  bearing?: number;
  animate?: boolean;
  duration?: number;
  /** How far the camera zooms out during the flight. Ignored here. */
  curve?: number;
  padding?: Partial<Padding>;
  easing?: (progress: number) => number;
}

const mix = (from: number, to: number, share: number): number => from + (to - from) * share;
/**
 * Starts and ends slowly: a progress of 0.25 gives about 0.15, 0.5 gives 0.5.
 */
const easeInOut = (progress: number): number => (1 - Math.cos(progress * Math.PI)) / 2;

/** Normalizes an angle to the range from -180 to 180. */
const normalize = (degrees: number): number => ((((degrees + 180) % 360) + 360) % 360) - 180;

/** Gives markers and popups access to their map's private stage. */
export let stageOf: (map: GravlinMap) => Stage;

export class GravlinMap {
  readonly #stage: Stage;
  /**
   * Id of the requested animation frame, or 0 if no flight is running.
   */
  #flight = 0;
  #minZoom = 0;
  #maxZoom = 22;
  readonly touchPitch = new Handler();
  readonly keyboard = new Handler();
  readonly dragPan = new Handler();
  readonly touchZoomRotate = new Handler();
  readonly doubleClickZoom = new Handler();

  static {
    // Only code inside the class body can read `#stage`, so the exported function gets its value
    // here.
    stageOf = (map) => map.#stage;
  }

  constructor(container: HTMLElement, center: [number, number], zoom: number) {
    this.#stage = new Stage(container, toWorld(LngLat.from(center)), zoom);
    // The map itself serves as the set of handlers. They are read on each event, so enabling or
    // disabling one takes effect immediately.
    listenToGestures(this.#stage, this, () => this.#land());
  }

  on(type: string, handler: (event: MapEvent) => void): this {
    this.#stage.on(type, handler);
    return this;
  }

  getZoom(): number {
    return this.#stage.view.zoom;
  }

  getBearing(): number {
    return this.#stage.view.bearing;
  }

  getCenter(): LngLat {
    return fromWorld(this.#stage.view.center);
  }

  /** South-west and north-east corner; `fitBounds` takes the same. */
  getBounds(): Corners {
    const { width, height } = this.#stage.view;
    // All four corners are needed, because on a rotated map any of them can be the outermost one.
    const corners = [
      [0, 0],
      [width, 0],
      [0, height],
      [width, height],
    ].map((corner) => this.unproject(corner as Point));
    const [lngs, lats] = [corners.map(({ lng }) => lng), corners.map(({ lat }) => lat)];
    return [
      [Math.min(...lngs), Math.min(...lats)],
      [Math.max(...lngs), Math.max(...lats)],
    ];
  }

  getCanvas(): HTMLCanvasElement {
    return this.#stage.canvas;
  }

  getContainer(): HTMLElement {
    return this.#stage.container;
  }

  project(position: LngLatLike): { x: number; y: number } {
    const [x, y] = toScreen(this.#stage.view, toWorld(LngLat.from(position)));
    return { x, y };
  }

  unproject(point: Point): LngLat {
    return fromWorld(fromScreen(this.#stage.view, point));
  }

  flyTo(flight: Flight): this {
    this.#land();
    const stage = this.#stage;
    // `show` changes the view object in place, so the flight needs a copy of its starting values.
    // It is taken after `#land`, so that a new flight starts where the old one stopped.
    const from: View = { ...stage.view };
    const { animate = true, duration = 800, easing = easeInOut } = flight;
    // Also clamps the current zoom if the flight sets none, which `setMinZoom` and `setMaxZoom`
    // build on.
    const zoom = Math.min(Math.max(flight.zoom ?? from.zoom, this.#minZoom), this.#maxZoom);
    // Takes the shorter way round: from 170 to -170 degrees the difference of -340 becomes a turn
    // of 20.
    const turn = normalize((flight.bearing ?? from.bearing) - from.bearing);
    const center = flight.center ? toWorld(LngLat.from(flight.center)) : from.center;
    const padding = flight.padding
      ? { top: 0, left: 0, right: 0, bottom: 0, ...flight.padding }
      : from.padding;
    // Must come before `begin`, so that an invalid target leaves the view unchanged and no change
    // open.
    if (![zoom, turn, ...center].every(Number.isFinite)) throw new Error('Invalid camera position');

    const changes: Change[] = ['move'];
    if (zoom !== from.zoom) changes.push('zoom');
    if (turn !== 0) changes.push('rotate');
    const showAt = (share: number) =>
      stage.show({
        zoom: mix(from.zoom, zoom, share),
        bearing: normalize(from.bearing + turn * share),
        center: [mix(from.center[0], center[0], share), mix(from.center[1], center[1], share)],
        padding: {
          top: mix(from.padding.top, padding.top, share),
          left: mix(from.padding.left, padding.left, share),
          right: mix(from.padding.right, padding.right, share),
          bottom: mix(from.padding.bottom, padding.bottom, share),
        },
      });

    stage.begin(changes);
    if (!animate || duration <= 0) {
      showAt(1);
      stage.finish();
      return this;
    }
    let start: number | undefined;
    const flyOn = (time: number) => {
      // The flight's clock starts with its first frame, not with the call of `flyTo`.
      start ??= time;
      const progress = Math.min((time - start) / duration, 1);
      // The next frame is requested before the view is shown, because event handlers run inside
      // `showAt`. If one starts another flight midway, `#land` finds this id and cancels the old
      // flight.
      this.#flight = progress < 1 ? requestAnimationFrame(flyOn) : 0;
      showAt(easing(progress));
      if (progress === 1) stage.finish();
    };
    this.#flight = requestAnimationFrame(flyOn);
    return this;
  }

  fitBounds(
    [southWest, northEast]: Corners,
    { animate, padding }: Pick<Flight, 'animate' | 'padding'>,
  ): this {
    const { width, height } = this.#stage.view;
    const { top = 0, left = 0, right = 0, bottom = 0 } = padding ?? {};
    const [west, south] = toWorld(LngLat.from(southWest));
    const [east, north] = toWorld(LngLat.from(northEast));
    // Pixels that the whole world would span if the bounds just fit, using the tighter direction.
    // For example, 512 free pixels for a quarter of the world give 2048, which is zoom log2(2048 /
    // 512) = 2. Bounds of a single point divide by 0 and give infinity, which `flyTo` clamps to
    // the maximum zoom. Padding larger than the map gives a negative size, so the zoom is NaN and
    // `flyTo` throws.
    const size = Math.min((width - left - right) / (east - west), (height - top - bottom) / (south - north));
    const center = fromWorld([(west + east) / 2, (north + south) / 2]);
    return this.flyTo({ center, zoom: Math.log2(size / 512), animate, padding });
  }

  setMinZoom(zoom: number): this {
    // The limit must be stored first, because `flyTo` clamps to it.
    this.#minZoom = zoom;
    return this.getZoom() < zoom ? this.flyTo({ zoom, animate: false }) : this;
  }

  setMaxZoom(zoom: number): this {
    this.#maxZoom = zoom;
    return this.getZoom() > zoom ? this.flyTo({ zoom, animate: false }) : this;
  }

  /** Also removes all sources and layers, because they belong to the old style. */
  setStyle(address: string): this {
    const stage = this.#stage;
    stage.style = address;
    stage.layers.clear();
    stage.sources.clear();
    // The event comes after this method has returned, so a caller can still register its handler
    // and then add sources and layers again.
    setTimeout(() => {
      stage.emit('style.load');
      stage.redraw();
    });
    return this;
  }

  addSource(id: string, source: Source): this {
    if (this.#stage.sources.has(id)) throw new Error(`The source "${id}" already exists`);
    if (source.type !== 'geojson') throw new Error(`Unsupported source type "${source.type}"`);
    // The stage records loading and clusters on the source, so it gets a copy and the caller's
    // object stays unchanged.
    this.#stage.sources.set(id, { ...source });
    return this;
  }

  removeSource(id: string): this {
    const { sources, layers } = this.#stage;
    // Together with the check in `addLayer`, this ensures that each layer's source exists, which
    // `Stage.redraw` relies on.
    if ([...layers.values()].some(({ source }) => source === id)) throw `The source "${id}" is in use`;
    if (!sources.delete(id)) throw `There is no source "${id}"`;
    return this;
  }

  addLayer(layer: Layer): this {
    const { sources, layers } = this.#stage;
    if (layers.has(layer.id)) throw new Error(`The layer "${layer.id}" already exists`);
    if (!sources.has(layer.source)) throw new Error(`There is no source "${layer.source}"`);
    if (!['line', 'fill'].includes(layer.type)) throw new Error(`Unsupported layer type "${layer.type}"`);
    layers.set(layer.id, layer);
    this.#stage.redraw();
    return this;
  }

  removeLayer(id: string): this {
    if (!this.#stage.layers.delete(id)) throw `There is no layer "${id}"`;
    this.#stage.redraw();
    return this;
  }

  /** Returns the visible points of a loaded source, clustered if the source has `cluster` set. */
  querySourceFeatures(id: string): PointFeature[] {
    const { sources, view } = this.#stage;
    const source = sources.get(id);
    // A source counts as loaded only after a frame was drawn with a layer that uses it. Until
    // then, and for unknown ids, the result is empty.
    if (!source?.isLoaded || source.data.type !== 'FeatureCollection') return [];
    const zoom = Math.floor(view.zoom);
    const points = source.data.features as PointFeature[];
    source.groups ??= new Map();
    // Clusters are computed once per integer zoom level and then reused, so panning only repeats
    // the filter below. Zoom 5.9 uses the clusters of level 5.
    const features = source.cluster
      ? (source.groups.get(zoom) ?? clusterPoints(points, zoom, source.clusterRadius ?? 50))
      : points;
    source.groups.set(zoom, features);
    return features.filter(({ geometry: { coordinates } }) => {
      const { x, y } = this.project(coordinates);
      // The margin of 50 px keeps points whose markers may still reach into the map.
      return x > -50 && y > -50 && x < view.width + 50 && y < view.height + 50;
    });
  }

  /** Stops a running flight at its current position. */
  #land(): void {
    if (!this.#flight) return;
    cancelAnimationFrame(this.#flight);
    // Reset before `finish`, whose handlers may start a new flight.
    this.#flight = 0;
    this.#stage.finish();
  }
}
