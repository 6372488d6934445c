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
  /** Matches if the window's width belongs to the viewport; undefined if the theme has only one breakpoint. */
  query: string | undefined;
}

const queriesByTheme = new WeakMap<ThemeBreakpoints, ViewportQuery[]>();

/** Returns the viewports that a theme distinguishes, narrow to wide. */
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

/** Returns the viewport for the window's current width, or the widest one if no query matches. */
export function getCurrentViewport(breakpoints: ThemeBreakpoints): Viewport {
  const queries = getViewportQueries(breakpoints);
  const current = queries.find(({ query }) => query && matchesMedia(query)) ?? queries[queries.length - 1];
  return current!.viewport;
}
