import { type GravlinMap, stageOf } from './GravlinMap';
import type { LngLat } from './LngLat';
import type { Overlay, Stage } from './Stage';
import { type Point, toScreen, toWorld } from './view';

interface PopupOptions {
  /** Offsets by the side or corner of the popup that touches the position. */
  offset: Record<string, Point>;
  focusAfterOpen: boolean;
}

/** Moves a popup to its marker's position. */
export let attachPopup: (popup: Popup, position: LngLat) => void;

export class Popup {
  readonly #element = document.createElement('div');
  readonly #options: PopupOptions;
  readonly #overlay: Overlay = { place: () => this.#place() };
  #stage?: Stage;
  #position?: LngLat;

  static {
    attachPopup = (popup, position) => {
      popup.#position = position;
      popup.#place();
    };
  }

  constructor(options: PopupOptions) {
    this.#options = options;
    this.#element.className = 'gravlin-popup';
    this.#element.tabIndex = -1;
  }

  setHTML(html: string): this {
    this.#element.innerHTML = html;
    return this;
  }

  addTo(map: GravlinMap): this {
    this.#stage = stageOf(map);
    this.#stage.container.append(this.#element);
    this.#stage.overlays.add(this.#overlay);
    this.#place();
    if (this.#options.focusAfterOpen) this.#element.focus();
    return this;
  }

  remove(): this {
    this.#stage?.overlays.delete(this.#overlay);
    this.#stage = undefined;
    this.#element.remove();
    return this;
  }

  /** Places the popup above the position, or below it if there is no room, and within the sides of the map. */
  #place(): void {
    if (!this.#stage || !this.#position) return;
    const { view } = this.#stage;
    const [x, y] = toScreen(view, toWorld(this.#position));
    const { offsetWidth: width, offsetHeight: height } = this.#element;
    const isAbove = y + this.#options.offset.bottom![1] > height;
    const side = x < width / 2 ? '-left' : x > view.width - width / 2 ? '-right' : '';
    const [right, down] = this.#options.offset[(isAbove ? 'bottom' : 'top') + side]!;
    const left = { '': x - width / 2, '-left': x, '-right': x - width }[side]!;
    this.#element.style.transform = `translate(${left + right}px, ${(isAbove ? y - height : y) + down}px)`;
  }
}
