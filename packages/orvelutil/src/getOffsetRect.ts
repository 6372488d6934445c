/*
 * Measures an element relative to the page rather than the viewport, with zeros if there is
 * nothing to measure.
 */
import { canUseDOM } from './environment';

/** Returns the position and size of an element in page coordinates. */
export const getOffsetRect = (element: unknown) => {
  if (!canUseDOM || !(element instanceof HTMLElement)) {
    return { top: 0, left: 0, width: 0, height: 0 };
  }
  const { documentElement: root, body } = document;
  const box = element.getBoundingClientRect();
  // The box is relative to the viewport, so a top of 20 on a page scrolled by 300 becomes 320.
  const scrollTop = window.scrollY || root.scrollTop || body.scrollTop;
  const scrollLeft = window.scrollX || root.scrollLeft || body.scrollLeft;
  return {
    top: Math.round(box.top + scrollTop - (root.clientTop || body.clientTop || 0)),
    left: Math.round(box.left + scrollLeft - (root.clientLeft || body.clientLeft || 0)),
    width: element.offsetWidth,
    height: element.offsetHeight,
  };
};
