/*
 * Keeps a page element at a geographic position on a map. While the marker is on a map, its
 * overlay is registered with the stage, which calls `place` whenever the view changes. Position,
 * offset and popup can be set before or after `addTo`, except that `addTo` requires a position. An
 * attached popup follows the marker's position and is removed along with it.
 */
import { type GravlinMap, stageOf } from './GravlinMap';
import { LngLat, type LngLatLike } from './LngLat';
import { attachPopup, type Popup } from './Popup';
import type { MapEvent, Stage } from './Stage';
import { type Point, toScreen, toWorld } from './view';

export class Marker {
  readonly #element: HTMLElement;
  /** Wrapper that is positioned on the map, so that the element keeps its own `position` and `transform`. */
  readonly #holder = document.createElement('div');
  readonly #overlay = {
    place: () => this.#place(),
    // Looks up the method on each click, so a function assigned to the marker later is used.
    _onMapClick: (event: MapEvent) => this._onMapClick(event),
  };
  #stage?: Stage;
  #position?: LngLat;
  #offset: Point = [0, 0];
  #popup?: Popup;
  _onMapClick: (event: MapEvent) => void = () => {};

  constructor(element: HTMLElement | { element: HTMLElement }) {
    this.#element = element instanceof HTMLElement ? element : element.element;
    this.#element.classList.add('gravlin-marker');
    this.#holder.className = 'gravlin-marker-holder';
    this.#holder.append(this.#element);
  }

  getElement(): HTMLElement {
    return this.#element;
  }

  setLngLat(position: LngLatLike): this {
    this.#position = LngLat.from(position);
    // Does nothing while the marker isn't on a map; `addTo` places it then.
    this.#place();
    if (this.#popup) attachPopup(this.#popup, this.#position);
    return this;
  }

  getLngLat(): LngLat | undefined {
    return this.#position;
  }

  addTo(map: GravlinMap): this {
    if (!this.#position) throw new Error('A marker needs a position before it can be added to a map');
    // Takes the marker off its previous map, so that it isn't registered with two stages. This
    // also closes its popup.
    this.remove();
    this.#stage = stageOf(map);
    this.#stage.container.append(this.#holder);
    this.#stage.overlays.add(this.#overlay);
    this.#place();
    return this;
  }

  remove(): this {
    this.#stage?.overlays.delete(this.#overlay);
    this.#stage = undefined;
    this.#holder.remove();
    this.#popup?.remove();
    return this;
  }

  setOffset(offset: Point): this {
    this.#offset = offset;
    this.#place();
    return this;
  }

  setPopup(popup: Popup): this {
    this.#popup = popup;
    if (this.#position) attachPopup(popup, this.#position);
    return this;
  }

  getPopup(): Popup | undefined {
    return this.#popup;
  }

  #place(): void {
    if (!this.#stage || !this.#position) return;
    const [x, y] = toScreen(this.#stage.view, toWorld(this.#position));
    const [right, down] = this.#offset;
    // The second `translate` refers to the holder's own size and centers it on the point. With an
    // offset of [0, -10], its center lies 10 px above the position.
    this.#holder.style.transform = `translate(${x + right}px, ${y + down}px) translate(-50%, -50%)`;
  }
}
