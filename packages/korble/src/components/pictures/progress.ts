import type { IconTree } from '../Icon/iconTree';

const LAYERS = 40;
/** In degrees, clockwise from the right. */
const TAIL = 45;
const HEAD = 270;

const getPoint = (radius: number, angle: number): string => {
  const radians = (angle * Math.PI) / 180;
  return [32 + radius * Math.cos(radians), 32 + radius * Math.sin(radians)]
    .map((coordinate) => coordinate.toFixed(2))
    .join(' ');
};

/** Returns the path of the ring from an angle to the head, with round ends. */
function getArc(from: number): string {
  const isLarge = HEAD - from > 180 ? 1 : 0;
  const outer = getPoint(32, from);
  const inner = getPoint(22, from);
  return `M${outer}A32 32 0 ${isLarge} 1 32 0A5 5 0 0 1 32 10A22 22 0 ${isLarge} 0 ${inner}A5 5 0 0 1 ${outer}z`;
}

/**
 * The spinner, which fills its container. Overlapping arcs fade it evenly from its head to its tail. A mask or gradient
 * would need an id, which always refers to the first element with that id in the page.
 */
const progress: IconTree = {
  name: 'svg',
  attrs: { xmlns: 'http://www.w3.org/2000/svg', viewBox: '0 0 64 64' },
  childs: Array.from({ length: LAYERS }, (_, layer) => ({
    name: 'path',
    attrs: {
      fillOpacity: (1 / (LAYERS - layer)).toFixed(4),
      d: getArc(TAIL + ((HEAD - TAIL) * layer) / LAYERS),
    },
  })),
};

export default progress;
