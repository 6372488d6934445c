import { releaseDetectorService } from '../../common/releaseDetector/releaseDetectorService';
import { retry } from './retry';

/**
 * The code of a page is asked for until it comes. Who imports it cannot do that, since the loader of the built client
 * remembers a failure and never asks for the same script twice.
 */
export function retryScripts(): void {
  const loader = window.System;
  if (!loader) return;
  const { instantiate } = loader;
  loader.instantiate = (...request) =>
    retry(async () => {
      try {
        return await instantiate.apply(loader, request);
      } catch (error) {
        // A new build may have taken the place of this one's scripts: then only a reload helps.
        if (navigator.onLine) releaseDetectorService.fetchData('script-failed');
        throw error;
      }
    });
}
