import { ReleaseDetector } from './ReleaseDetector';

/** The page's one detector. It looks for new builds once `initCoreServices` has set its options. */
export const releaseDetectorService = new ReleaseDetector({});
