import createDOMPurify from 'dompurify';

// An instance of its own: what others add to theirs does not hold here.
const purifier = createDOMPurify(window);

/** The drawing without anything that could run. */
export const sanitizeSvg = (markup: string): string =>
  purifier.sanitize(markup, { USE_PROFILES: { svg: true, svgFilters: true } });
