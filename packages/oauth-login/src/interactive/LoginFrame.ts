/*
 * Builds and places the frame for a login on top of the page. The constructor adds it invisibly
 * with a height of 10 pixels, `fit` sets the real height once the content reports one, and `show`
 * fades it in. The size limits are computed once from the viewport at construction, so resizing
 * the window later doesn't change them. `fit` should come before `show`, because centring depends
 * on the height.
 */
import { MODE_EMBEDDED } from '../constants';
import type { FramePosition } from '../types';
import { frameLimits, viewportSize } from './placement';

const toCss = (length: number | string): string => (typeof length === 'number' ? `${length}px` : length);

const makeSpinner = (): HTMLElement => {
  const spinner = document.createElement('div');
  Object.assign(spinner.style, {
    position: 'absolute',
    top: 'calc(50% - 32px)',
    left: 'calc(50% - 32px)',
    boxSizing: 'border-box',
    width: '64px',
    height: '64px',
    border: '4px solid #fff',
    borderTopColor: 'transparent',
    borderRadius: '50%',
  });
  spinner.animate([{ transform: 'rotate(0deg)' }, { transform: 'rotate(360deg)' }], {
    duration: 1500,
    iterations: Number.POSITIVE_INFINITY,
  });
  return spinner;
};

const makeDimmingLayer = (): HTMLElement => {
  const layer = document.createElement('div');
  Object.assign(layer.style, {
    position: 'fixed',
    inset: '0',
    zIndex: '2147483646',
    background: 'rgba(0,0,0,.5)',
  });
  layer.append(makeSpinner());
  return layer;
};

/**
 * Opens the login page in a frame on top of the page, either centred on a dimming layer or in the top right corner. The
 * frame is invisible until `show` is called.
 */
export class LoginFrame {
  readonly container = document.createElement('div');
  readonly iframe = document.createElement('iframe');
  private readonly isCentred: boolean;
  private readonly limits = frameLimits(viewportSize());
  private readonly dimmingLayer: HTMLElement | null;
  private isSized = false;

  constructor(address: string, mode: string) {
    this.isCentred = mode === MODE_EMBEDDED;
    const { margin, width } = this.limits;
    Object.assign(this.container.style, {
      position: 'fixed',
      zIndex: '2147483647',
      overflow: 'hidden',
      width: `${width}px`,
      height: '10px',
      borderRadius: '4px',
      background: '#fff',
      boxShadow: 'rgba(0,0,0,.16) 0 4px 20px',
      transform: 'translateY(20px)',
      opacity: '0',
      visibility: 'hidden',
      pointerEvents: 'none',
    });
    if (this.isCentred) this.centre();
    else Object.assign(this.container.style, { top: `${margin}px`, right: `${margin}px` });

    this.iframe.src = address;
    this.iframe.setAttribute('scrolling', 'no');
    Object.assign(this.iframe.style, { display: 'block', width: '100%', height: '10px', border: 'none' });
    this.container.append(this.iframe);

    this.dimmingLayer = this.isCentred ? makeDimmingLayer() : null;
    document.body.append(...(this.dimmingLayer ? [this.dimmingLayer] : []), this.container);
  }

  /** Sets the frame's height as soon as there is visible content, but only once. Returns whether it was set. */
  fit(contentHeight: number): boolean {
    // Written as a negation so that NaN, from a message without a height, is rejected too.
    if (this.isSized || !(contentHeight > 100)) return false;
    this.isSized = true;
    const { maxHeight, width } = this.limits;
    // With a viewport height of 800 and a margin of 20, the limit is 760: content of 900 pixels
    // gets 760 and scrolling, content of 300 keeps its height.
    const height = Math.min(contentHeight, maxHeight);
    if (contentHeight > maxHeight) this.iframe.setAttribute('scrolling', 'yes');
    this.iframe.style.height = `${height}px`;
    this.container.style.height = `${height}px`;
    // The container's corner is at 50% / 50%, so negative margins of half its size centre it: 300
    // by 490 gives -150px and -245px.
    if (this.isCentred) this.container.style.margin = `${-height / 2}px 0 0 ${-width / 2}px`;
    return true;
  }

  show(position?: 'center' | FramePosition): void {
    const { style } = this.container;
    if (position === 'center') {
      this.centre();
      // A frame in the corner got no margin from `fit`, so it is computed here from the height it
      // has now.
      style.margin = `${-this.container.offsetHeight / 2}px 0 0 ${-this.limits.width / 2}px`;
    } else if (position) {
      Object.assign(style, {
        top: toCss(position.top),
        left: toCss(position.left),
        right: 'auto',
        margin: '0',
      });
    }
    // Removes only the spinner. The layer keeps dimming the page behind the frame.
    this.dimmingLayer?.replaceChildren();

    const duration = this.isCentred ? '.6s ease-out' : '.25s';
    Object.assign(style, {
      transition: `transform ${duration}, opacity ${duration}`,
      visibility: 'visible',
      pointerEvents: 'auto',
      transform: 'none',
      opacity: '1',
    });
    // Later height changes are animated from here on. One second is longer than both fade
    // durations, so the fade isn't cut off.
    setTimeout(() => {
      style.transition = 'height .15s ease-out';
    }, 1000);
  }

  /** Doesn't remove the container, which its port removes on closing. */
  removeDimmingLayer(): void {
    this.dimmingLayer?.remove();
  }

  private centre(): void {
    Object.assign(this.container.style, { top: '50%', left: '50%', right: 'auto' });
  }
}
