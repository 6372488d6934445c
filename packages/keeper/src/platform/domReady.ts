import { onPageEvent, pageDocument } from './page';

/** Runs a function once the document has loaded. */
export const domReady = (run: () => void): void => {
  if (pageDocument.readyState === 'complete') setTimeout(run);
  else onPageEvent('pageshow', run, { once: true });
};
