/** In ms. */
const DURATION = 400;

interface Position {
  left: number;
  top: number;
}

const getPosition = (element: Element): Position => ({ left: element.scrollLeft, top: element.scrollTop });

const setPosition = (element: Element, { left, top }: Position): void => {
  element.scrollLeft = left;
  element.scrollTop = top;
};

const running = new WeakMap<Element, number>();

function animate(element: Element, target: Position): void {
  cancelAnimationFrame(running.get(element) ?? 0);
  const from = getPosition(element);
  const start = performance.now();
  let lastPosition = from;

  const step = (now: number) => {
    const current = getPosition(element);
    const isTakenOver =
      Math.abs(current.top - lastPosition.top) >= 1 || Math.abs(current.left - lastPosition.left) >= 1;
    if (isTakenOver) return;
    const time = Math.min(1, Math.max(0, now - start) / DURATION);
    const share = (1 - Math.cos(Math.PI * time)) / 2;
    setPosition(element, {
      left: from.left + (target.left - from.left) * share,
      top: from.top + (target.top - from.top) * share,
    });
    lastPosition = getPosition(element);
    if (time < 1) running.set(element, requestAnimationFrame(step));
  };
  running.set(element, requestAnimationFrame(step));
}

type ScrollArguments = [] | [options?: ScrollToOptions] | [x: number, y: number];

const isSmooth = (options: unknown): options is ScrollToOptions =>
  typeof options === 'object' && options !== null && 'behavior' in options && options.behavior === 'smooth';

const getAncestors = (element: Element): Element[] => {
  const ancestors: Element[] = [];
  for (let parent = element.parentElement; parent; parent = parent.parentElement) ancestors.push(parent);
  return ancestors;
};

/**
 * Polyfills smooth scrolling for web views that lack it. Calls with the behaviour "smooth" are animated, all others are
 * passed to the native functions.
 */
export function installSmoothScroll(): void {
  const root = () => document.scrollingElement ?? document.documentElement;

  const patch = (owner: Window | Element, name: 'scroll' | 'scrollTo' | 'scrollBy') => {
    const native = owner[name] as (...args: ScrollArguments) => void;
    owner[name] = function (this: Window | Element, ...args: ScrollArguments) {
      const [options] = args;
      if (!isSmooth(options)) return native.apply(this, args);
      const element = this instanceof Element ? this : root();
      const from = getPosition(element);
      const base = name === 'scrollBy' ? from : { left: 0, top: 0 };
      animate(element, {
        left: options.left === undefined ? from.left : base.left + options.left,
        top: options.top === undefined ? from.top : base.top + options.top,
      });
    };
  };
  for (const name of ['scroll', 'scrollTo', 'scrollBy'] as const) {
    patch(window, name);
    patch(Element.prototype, name);
  }

  const nativeIntoView = Element.prototype.scrollIntoView;
  Element.prototype.scrollIntoView = function (options) {
    if (!isSmooth(options)) return nativeIntoView.call(this, options);
    // The native function finds the target by jumping there. Then each scrolled block is reset and animated.
    const ancestors = getAncestors(this).map((element) => ({ element, from: getPosition(element) }));
    nativeIntoView.call(this, { ...(options as ScrollIntoViewOptions), behavior: 'auto' });
    for (const { element, from } of ancestors) {
      const target = getPosition(element);
      if (target.left === from.left && target.top === from.top) continue;
      setPosition(element, from);
      animate(element, target);
    }
  };
}
