import { releaseDetectorService } from '../../common/releaseDetector/releaseDetectorService';
import { retry } from './retry';

/**
 * Retries loading the code of a page until it succeeds. The code that imports the page can't do that, because the built
 * client's module loader remembers failures and never requests the same script twice.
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
        // If a new build has replaced the scripts of this one, only a reload helps.
        if (navigator.onLine) releaseDetectorService.fetchData('script-failed');
        throw error;
      }
    });
}
