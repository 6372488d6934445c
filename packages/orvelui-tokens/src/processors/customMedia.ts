import type { Breakpoint, Breakpoints } from '../types';
import { viewports } from '../viewports';
import { capitalize } from './text';

const order: readonly string[] = viewports;

/** The viewports that have a breakpoint, narrow to wide. */
export const getUsingViewports = <V extends string>(breakpoints: Record<V, Breakpoint>): V[] =>
  (Object.keys(breakpoints) as V[]).sort((a, b) => order.indexOf(a) - order.indexOf(b));

/** ("desktopS", "from") → "widthFromDesktopS", ("touch") → "widthTouch". */
export const getCustomMediaKey = (layoutName: string, rule?: 'from' | 'to') =>
  `width${rule ? capitalize(rule) : ''}${capitalize(layoutName)}`;

/** The media queries of a theme by their keys; none when it has fewer than two breakpoints. */
export const processCustomMedia = (theme: { breakpoints?: Breakpoints }): Record<string, string> => {
  const { breakpoints = {} } = theme;
  const usedViewports = getUsingViewports(breakpoints);
  const media: Record<string, string> = {};
  if (usedViewports.length < 2) {
    return media;
  }
  usedViewports.forEach((viewport, index) => {
    const next = usedViewports[index + 1];
    const from = `(min-width: ${breakpoints[viewport]!.breakpoint}px)`;
    const to = next && `(max-width: ${breakpoints[next]!.breakpoint - 1}px)`;
    if (viewport === 'touch') {
      media[getCustomMediaKey(viewport)] = to ?? from;
    } else {
      media[getCustomMediaKey(viewport, 'from')] = from;
      media[getCustomMediaKey(viewport)] = to ? `${from} and ${to}` : from;
    }
    if (to) {
      media[getCustomMediaKey(viewport, 'to')] = to;
    }
  });
  return media;
};
