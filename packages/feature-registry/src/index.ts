import { Features } from './Features';

export { type Feature, Source } from './Feature';
export { Features };

/** The registry that everything on the page shares. */
export const features = new Features();
