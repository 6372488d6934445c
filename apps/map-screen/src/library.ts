// The parts of the page's map library that the map screen uses, and helpers for them.

/** Longitude and latitude in degrees. */
export type Coordinates = [lng: number, lat: number];
export type ScreenPoint = [x: number, y: number];

export interface Position {
  lng: number;
  lat: number;
}

interface LibraryPosition extends Position {
  toArray(): Coordinates;
  distanceTo(other: Position): number;
}

export interface MapEvent {
  /** Only set for clicks. */
  lngLat: Position;
  /** The DOM event that caused the map event. Absent for camera flights. */
  originalEvent?: Event;
}

export interface Padding {
  top: number;
  left?: number;
  right?: number;
  bottom?: number;
}

export interface FlightOptions {
  center?: Coordinates;
  zoom?: number;
  bearing?: number;
  animate: boolean;
  duration?: number;
  curve?: number;
  padding?: Padding;
  easing?: (progress: number) => number;
}

interface GestureHandler {
  enable(): void;
  disable(): void;
}

export interface SourceFeature {
  geometry: { coordinates: Coordinates };
  properties: Record<string, unknown>;
}

/** Many methods return the map itself, which must not become the result of a call from the native side. */
export interface LibraryMap {
  on(event: string, handler: (event: MapEvent) => void): LibraryMap;
  getZoom(): number;
  getBearing(): number;
  getCenter(): LibraryPosition;
  getBounds(): unknown;
  getCanvas(): HTMLCanvasElement;
  getContainer(): HTMLElement;
  project(position: Position | Coordinates): { x: number; y: number };
  unproject(point: ScreenPoint): LibraryPosition;
  flyTo(options: FlightOptions): LibraryMap;
  fitBounds(bounds: unknown, options: { animate: boolean; padding: Padding }): LibraryMap;
  setMaxZoom(zoom: number): LibraryMap;
  setMinZoom(zoom: number): LibraryMap;
  touchPitch: GestureHandler;
  keyboard: GestureHandler;
  dragPan: GestureHandler;
  touchZoomRotate: GestureHandler;
  doubleClickZoom: GestureHandler;
  /** Drops all sources and layers. */
  setStyle(address: string): LibraryMap;
  addSource(id: string, source: Record<string, unknown>): LibraryMap;
  removeSource(id: string): LibraryMap;
  addLayer(layer: Record<string, unknown>): LibraryMap;
  removeLayer(id: string): LibraryMap;
  querySourceFeatures(sourceId: string): SourceFeature[];
}

export interface LibraryPopup {
  setHTML(html: string): LibraryPopup;
  addTo(map: LibraryMap): void;
  remove(): void;
}

export interface LibraryMarker {
  setLngLat(position: Coordinates): void;
  getLngLat(): LibraryPosition | undefined;
  addTo(map: LibraryMap): void;
  remove(): void;
  setOffset(offset: ScreenPoint): void;
  setPopup(popup: LibraryPopup): void;
  getPopup(): LibraryPopup | undefined;
  getElement(): HTMLElement;
}

declare const Gravlin: {
  Marker: new (element: HTMLElement | { element: HTMLElement }) => LibraryMarker;
  Popup: new (options: { offset: Record<string, ScreenPoint>; focusAfterOpen: boolean }) => LibraryPopup;
};
declare const map: LibraryMap;

export const { Marker, Popup } = Gravlin;

/** The one map of the page. */
export const pageMap = map;

export const isCausedByUser = ({ originalEvent }: MapEvent): boolean => !!originalEvent;

/** Whether a click on the map hit the marker itself. */
export const isClickOn = (marker: LibraryMarker, { originalEvent }: MapEvent): boolean =>
  originalEvent?.target instanceof Node && marker.getElement().contains(originalEvent.target);

/**
 * Adds a marker unless it is already on the map: adding it again would remove it for a moment, which closes its popup
 * and loses taps. Checks `isConnected`, because the library may wrap the element, which then always has a parent.
 */
export function putOnMap(marker: LibraryMarker): void {
  if (!marker.getElement().isConnected) marker.addTo(pageMap);
}
