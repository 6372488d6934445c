export const SCORE_RANGES = ['good', 'moderate', 'needs-imp', 'poor'] as const;

export type ScoreRange = (typeof SCORE_RANGES)[number];

/** Named thresholds in milliseconds: up to the first a total is good, up to the second moderate, and so on. */
export const SCORE_PRESET: Readonly<Record<string, readonly [number, number, number]>> = {
  /** Delay after a click or an input. */
  latency: [30, 60, 120],
  /** Change of route. */
  route: [200, 400, 800],
  'route:cached': [100, 300, 600],
  /** Markup of the page, of a fragment of it, and data embedded in it. */
  page: [100, 200, 300],
  'page:frag': [30, 60, 120],
  'page:json': [20, 30, 60],
  /** Start of the page's inline modules. */
  'inline:code': [100, 200, 300],
  /** Loading data from an outside source. */
  fetch: [500, 1000, 2000],
  'fetch:fast': [100, 200, 300],
  /** The application: loaded, initialised, first rendered, and all three together. */
  'app:load': [300, 600, 900],
  'app:init': [150, 300, 600],
  'app:render': [300, 600, 800],
  'app:ready': [1500, 2500, 3500],
  /** Loading a script bundle: normal, medium, large. */
  'js:bundle': [200, 400, 800],
  'js:bundle:m': [1000, 3000, 7000],
  'js:bundle:l': [2000, 5000, 10000],
  /** Loading a style-sheet bundle: normal, large. */
  'css:bundle': [150, 300, 450],
  'css:bundle:l': [300, 600, 800],
  /** Response of the server. */
  'srv:resp': [200, 400, 800],
  /** Waiting for an advertisement. */
  'biz:adv:await': [2000, 3000, 4000],
};

export const getScoreRange = (total: number, thresholds: readonly number[]): ScoreRange =>
  SCORE_RANGES[thresholds.findIndex((threshold) => total <= threshold)] ?? 'poor';
