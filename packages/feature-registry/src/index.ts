import { Features } from './Features';

export { type Feature, Source } from './Feature';
export { Features };

/** The feature registry that all code on the page shares. */
export const features = new Features();
