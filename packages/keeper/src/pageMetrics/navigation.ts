/*
 * Splits the browser's navigation entry into three timing groups: network, DOM ready and load.
 * `measureNavigation` walks through the stages in order, sends those already reached, and sets a
 * timer to return for the rest. A stage therefore goes out after its predecessors, and the index
 * passed to the next call keeps it from being sent twice.
 */
import { pagePerformance } from '../platform/page';
import { systemSend } from '../timing/system';

const POLL_DELAY = 250;

type NavigationTiming = PerformanceNavigationTiming;

/** All reports, in the order of sending. Each is sent as soon as the browser knows its last timestamp. */
const stages: readonly {
  isReached: (timing: NavigationTiming) => boolean;
  send: (timing: NavigationTiming) => void;
}[] = [
  {
    // The browser leaves a timestamp at 0 until the moment has come, so a positive value means
    // that the stage is complete.
    isReached: ({ responseEnd }) => responseEnd > 0,
    send: ({ fetchStart, domainLookupStart, domainLookupEnd, requestStart, responseStart, responseEnd }) =>
      systemSend('pk-nav-net', fetchStart, responseEnd, {
        dns: [domainLookupStart, domainLookupEnd],
        tcp: [domainLookupEnd, requestStart],
        request: [requestStart, responseStart],
        response: [responseStart, responseEnd],
      }),
  },
  {
    isReached: ({ domComplete }) => domComplete > 0,
    send: ({ responseEnd, domInteractive, domContentLoadedEventEnd, domComplete }) =>
      systemSend('pk-nav-dom-ready', responseEnd, domComplete, {
        interactive: [responseEnd, domInteractive],
        'content-loaded': [domInteractive, domContentLoadedEventEnd],
        complete: [domContentLoadedEventEnd, domComplete],
      }),
  },
  {
    isReached: ({ loadEventEnd }) => loadEventEnd > 0,
    send: ({ responseEnd, domComplete, loadEventEnd }) =>
      systemSend('pk-nav-dom-load', responseEnd, loadEventEnd, {
        ready: [responseEnd, domComplete],
        load: [domComplete, loadEventEnd],
      }),
  },
];

/** Reports the load timings of the document, starting with the given stage. Polls until all are complete. */
export const measureNavigation = (reached = 0): void => {
  // Without a navigation entry the list is empty, and measuring ends here with no timer set.
  const [timing] = (pagePerformance?.getEntriesByType?.('navigation') ?? []) as NavigationTiming[];
  if (!timing) return;
  let stage = reached;
  // Past the last stage the lookup gives undefined, which ends the loop.
  while (stages[stage]?.isReached(timing)) {
    stages[stage]?.send(timing);
    stage++;
  }
  if (stage < stages.length) setTimeout(() => measureNavigation(stage), POLL_DELAY);
};
