/*
 * Reports visibility changes, unload events and the state of the page at its close.
 * `reportVisibility` keeps the view count in the shared page state, and `reportClose` reads it
 * along with the outcome of `appReady`. Visibility and unload metrics go through `systemSend`,
 * whereas a close goes straight to the counter client.
 */
import { pageDocument } from '../platform/page';
import { perfNow } from '../platform/perfNow';
import { processing } from '../reporter/counterBatch';
import { getVantrel } from '../reporter/counterInstance';
import { systemSend } from '../timing/system';
import { pageState } from './pageState';
import { unloadRange } from './scores';

const FAST_CLOSE_LIMIT = 2000;

/**
 * Facts of the last close that was handed to a counter client; undefined until then.
 */
let sentClose: Record<string, number> | undefined;

/** Reports the page's visibility state and how often the page has been visible. */
export const reportVisibility = (): void => {
  const { visibilityState } = pageDocument;
  // Counted before sending, so the first visible state reports 1. A page opened in the background
  // reports 0.
  if (visibilityState === 'visible') pageState.views++;
  systemSend('pk-vis-state', 0, pageState.views, { [`${visibilityState}`]: [0, 1] });
};

export const reportUnload = ({ type }: Event): void => {
  const now = perfNow();
  systemSend('pk-unload', 0, now, { [type]: [0, now], [`type_score_${unloadRange(now)}`]: [0, now] });
};

const getReadiness = (): string => {
  if (!pageState.application) return 'noready';
  return pageState.application === true ? 'ready' : 'ready-err';
};

/** Reports the state in which the page is closed. If an earlier close was cancelled, reports that as a duplicate. */
export const reportClose = (fastCloseLimit?: number): void => {
  const now = perfNow();
  // A limit of 0 or undefined falls back to 2000 ms. A close at exactly the limit is "nofast".
  const facts: readonly [string, number][] = [
    [now < (fastCloseLimit || FAST_CLOSE_LIMIT) ? 'fast' : 'nofast', now],
    [pageState.views ? 'view' : 'noview', pageState.views],
    [pageDocument.visibilityState === 'visible' ? 'focus' : 'nofocus', now],
    [getReadiness(), now],
  ];
  const summary = facts.map(([name]) => name).join('_');
  const close = Object.fromEntries([...facts, [summary, now]]);

  const counter = getVantrel();
  if (sentClose) counter?.sendImmediately('pk-close-dupl', { v: now, i: sentClose });
  // Without a counter client nothing was sent, so the next close must not report a duplicate.
  if (counter) sentClose = close;
  counter?.sendImmediately('pk-page-close', { v: now, i: close });
  processing(true);
};
