import { ReleaseDetector } from './ReleaseDetector';

/** The page's one detector. It looks for new builds once the start function has set its options. */
export const releaseDetectorService = new ReleaseDetector({});
