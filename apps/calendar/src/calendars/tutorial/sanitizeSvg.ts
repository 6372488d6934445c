import createDOMPurify from 'dompurify';

// A separate instance, so that hooks added to other instances don't apply here.
const purifier = createDOMPurify(window);

/** Removes everything executable from an SVG image. */
export const sanitizeSvg = (markup: string): string =>
  purifier.sanitize(markup, { USE_PROFILES: { svg: true, svgFilters: true } });
