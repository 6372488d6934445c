import {
  getCustomMediaKey,
  getUsingViewports,
  processCustomMedia,
} from '@tarnwick/orvelui-tokens/processors/customMedia';
import type { Viewport } from '@tarnwick/orvelui-tokens/viewports';
import { matchesMedia } from '../utils/media';
import type { ThemeBreakpoints } from './types';

interface ViewportQuery {
  viewport: Viewport;
  /** Matches windows of the viewport's widths; a theme with one breakpoint needs none. */
  query: string | undefined;
}

const queriesByTheme = new WeakMap<ThemeBreakpoints, ViewportQuery[]>();

/** The viewports that a theme tells apart, narrow to wide. */
export function getViewportQueries(breakpoints: ThemeBreakpoints): ViewportQuery[] {
  let queries = queriesByTheme.get(breakpoints);
  if (!queries) {
    const complete = breakpoints as Required<ThemeBreakpoints>;
    const media = processCustomMedia({ breakpoints: complete });
    queries = getUsingViewports(complete).map((viewport) => ({
      viewport,
      query: media[getCustomMediaKey(viewport)],
    }));
    queriesByTheme.set(breakpoints, queries);
  }
  return queries;
}

/** The viewport of the window's present width; the widest one when no query can tell. */
export function getCurrentViewport(breakpoints: ThemeBreakpoints): Viewport {
  const queries = getViewportQueries(breakpoints);
  const current = queries.find(({ query }) => query && matchesMedia(query)) ?? queries[queries.length - 1];
  return current!.viewport;
}
